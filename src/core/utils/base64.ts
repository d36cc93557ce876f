const step = 0x8000;

/** One letter for each byte. */
export function bytesToLetters(bytes: Uint8Array): string {
  // In steps: a call takes only so many arguments.
  let letters = "";
  for (let start = 0; start < bytes.length; start += step) {
    letters += String.fromCharCode(...bytes.subarray(start, start + step));
  }
  return letters;
}

export const bytesToBase64 = (bytes: Uint8Array) => btoa(bytesToLetters(bytes));

export const base64ToBytes = (base64: string) => Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
