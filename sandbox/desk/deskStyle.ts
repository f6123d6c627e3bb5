/**
 * Styles the desk, relying on the class names that the page, the tables and the devices write.
 * Panels flow in up to two columns and scroll beyond 420px; one that contains a `.device` spans
 * the full width and grows freely instead. The line above the switches depends on `:empty`, so a
 * panel without switches must leave that element without even a space. The pressed choice is
 * picked out by `aria-pressed` and the current group by `aria-current`, so those attributes carry
 * the look as well as the meaning. `refused` turns the output of a failed switch red.
 */
export const deskStyle = `
  * { box-sizing: border-box; }
  body { margin: 0; font: 14px/1.55 system-ui, "PingFang SC", "Noto Sans CJK SC", sans-serif; color: #22282e; background: #eef1f4; }
  header { position: sticky; top: 0; z-index: 1; background: #fff; border-bottom: 1px solid #dde2e7; }
  header > div, main { max-width: 1240px; margin: 0 auto; padding: 0 20px; }
  .bar { display: flex; flex-wrap: wrap; align-items: center; gap: 6px 20px; padding-top: 10px; padding-bottom: 6px; }
  h1 { margin: 0; font-size: 18px; }
  a { color: #1659b8; text-decoration: none; }
  a:hover { text-decoration: underline; }
  .clock { display: flex; flex-wrap: wrap; gap: 6px 14px; margin-left: auto; }
  .groups { display: flex; gap: 4px; overflow-x: auto; }
  .groups a { padding: 8px 12px; border-bottom: 3px solid transparent; color: #56616b; white-space: nowrap; }
  .groups a[aria-current] { border-color: #ffc800; color: #22282e; font-weight: 600; }
  main { columns: 2 460px; column-gap: 14px; padding-top: 16px; padding-bottom: 48px; }
  section { margin-bottom: 14px; padding: 14px 16px 16px; border-radius: 12px; background: #fff; break-inside: avoid; }
  section:has(.device) { column-span: all; }
  h2 { margin: 0 0 8px; font-size: 15px; }
  .body { max-height: 420px; overflow: auto; }
  .body:has(.device) { max-height: none; }
  .body p { margin: 0 0 6px; }
  .body > .choice { margin: 12px 0 8px; }
  .empty { color: #6a747d; }
  table { border-collapse: collapse; font-size: 13px; }
  th, td { padding: 5px 14px 5px 0; border-top: 1px solid #edf0f2; text-align: left; vertical-align: top; overflow-wrap: break-word; }
  tr:first-child > * { border-top: 0; }
  th { color: #56616b; font-weight: 500; white-space: nowrap; }
  .record { min-width: 200px; overflow-wrap: anywhere; }
  td { min-width: 48px; max-width: 420px; }
  .switches { display: flex; flex-wrap: wrap; gap: 8px; }
  .switches:not(:empty) { margin-top: 12px; padding-top: 12px; border-top: 1px solid #edf0f2; }
  form { display: inline-flex; flex-wrap: wrap; align-items: center; gap: 6px 8px; }
  .switches form:has(label) { width: 100%; }
  label { display: inline-flex; align-items: center; gap: 5px; color: #56616b; font-size: 13px; }
  input, select { min-width: 76px; max-width: 300px; height: 30px; field-sizing: content; padding: 0 8px; border: 1px solid #c6ced6; border-radius: 6px; background: #fff; color: #22282e; font: inherit; }
  .clock input { min-width: 52px; }
  button { width: fit-content; min-height: 30px; padding: 3px 11px; border: 1px solid #c6ced6; border-radius: 6px; background: #f7f9fa; color: #22282e; font: inherit; cursor: pointer; }
  button:hover { background: #e9edf1; }
  output { color: #0b7a3e; font-size: 13px; }
  output.refused { color: #b3261e; }
  .devices { display: grid; grid-template-columns: repeat(auto-fill, minmax(min(100%, 480px), 1fr)); align-items: start; gap: 12px; }
  .device { display: flex; flex-wrap: wrap; gap: 10px 16px; padding: 14px; border: 1px solid #dde2e7; border-radius: 10px; }
  .device > div { flex: 1 1 260px; min-width: 0; }
  .device h3 { margin: 0 0 2px; font-size: 15px; }
  .device p { margin: 0; color: #56616b; font-size: 13px; }
  .code svg { display: block; width: 136px; height: 136px; }
  .codes { display: flex; flex-wrap: wrap; gap: 12px 28px; margin-top: 16px; }
  figure { margin: 0; font-size: 13px; text-align: center; }
  .choice { display: grid; grid-template-columns: 76px 1fr; align-items: start; margin-top: 8px; }
  .choice span { display: flex; flex-wrap: wrap; gap: 4px; }
  .choice b { padding-top: 3px; color: #56616b; font-size: 13px; font-weight: 500; }
  .choice button { min-height: 26px; padding: 1px 9px; font-size: 13px; }
  .choice button[aria-pressed=true] { border-color: #e0ae00; background: #ffe16b; }
  details { margin-top: 10px; }
  summary { color: #1659b8; font-size: 13px; cursor: pointer; }
  mark { margin-left: 6px; padding: 1px 7px; border-radius: 5px; background: #ffe8dc; color: #9a3510; }
`
