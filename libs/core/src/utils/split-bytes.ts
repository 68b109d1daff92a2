/** As a text's `split` by one ASCII letter, but part by part and without copying. */
export function* splitBytes(bytes: Uint8Array, letter: string): Generator<Uint8Array, void> {
  const byte = letter.charCodeAt(0);
  let start = 0;
  for (let end = bytes.indexOf(byte); end >= 0; end = bytes.indexOf(byte, start)) {
    yield bytes.subarray(start, end);
    start = end + 1;
  }
  yield bytes.subarray(start);
}
