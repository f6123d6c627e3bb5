/**
 * Finds answers that come too late. Call the result for each request; it returns a function that says whether this
 * request is still the newest one.
 */
export function newestOnly() {
  let newest = 0
  return () => {
    const own = ++newest
    return () => own === newest
  }
}
