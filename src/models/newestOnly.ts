/**
 * Tells the answer to the newest request from late answers to earlier ones. Called with each request;
 * what it returns says whether no other call has followed.
 */
export function newestOnly() {
  let newest = 0
  return () => {
    const own = ++newest
    return () => own === newest
  }
}
