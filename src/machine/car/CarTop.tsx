/** A car seen from above, 182 wide and 333 high. */
export const CarTop = ({ transform }: { transform?: string }) => (
  <g transform={transform} strokeLinejoin="round">
    <path d="M16 96c-8-3-13 0-14 8 5 5 11 5 15 1Zm150 0c8-3 13 0 14 8-5 5-11 5-15 1Z" fill="#e3e9ee" stroke="#9aa8b3" />
    <path
      d="M91 4c40 0 66 10 72 44 4 26 5 66 5 118 0 66-1 98-4 120-6 34-34 43-73 43s-67-9-73-43c-3-22-4-54-4-120 0-52 1-92 5-118C25 14 51 4 91 4Z"
      fill="#fff"
      stroke="#9aa8b3"
      strokeWidth="2"
    />
    <path
      d="M30 38c8-14 20-21 36-24l-4 13c-14 3-24 9-32 21Zm122 0c-8-14-20-21-36-24l4 13c14 3 24 9 32 21Z"
      fill="#ffe98a"
    />
    <path
      d="M24 300c5 12 16 19 32 22l-2-11c-12-2-20-6-26-14Zm134 0c-5 12-16 19-32 22l2-11c12-2 20-6 26-14Z"
      fill="#ee8a7d"
    />
    <path d="M52 40c-6 14-9 30-10 44m88-44c6 14 9 30 10 44" fill="none" stroke="#d3dbe1" strokeWidth="2" />
    <path d="M30 106c34-18 88-18 122 0l-14 36c-28-9-66-9-94 0Z" fill="#b9d3e2" />
    <path d="M36 262c34 15 76 15 110 0l-10-32c-28 7-62 7-90 0Z" fill="#b9d3e2" />
    <path d="M26 116l14 32v78l-13 28c-3-40-4-96-1-138Zm130 0-14 32v78l13 28c3-40 4-96 1-138Z" fill="#cfe0ea" />
    <path d="M47 148c28-8 60-8 88 0v76c-28 6-60 6-88 0Z" fill="#f4f7f9" stroke="#d3dbe1" />
    <path d="M27 184h14m100 0h14" stroke="#9aa8b3" strokeWidth="2" />
  </g>
)
