/** How much of a download's beginning tells what it is. */
export const HEAD_BYTES = 64;

/** A network's login page or a service's `null` arrives with status 200 too, and must not pass for the file. */
export function refuseText(head: Uint8Array) {
  const start = String.fromCharCode(...head).replace(/^\xEF\xBB\xBF/, "");
  if (/^\s*($|null|[{[]|<(?!svg|\?xml))/i.test(start))
    throw new Error("The answer is not the file that was asked for");
}
