/*
 * Checks that what `StateWriter` writes comes back equal from `parseState`, given as one text or
 * as bytes cut at the marks, and with its maps parsed on demand or beforehand by
 * `parseRestOfState`.
 */
import { splitBytes } from '../../utils/split-bytes';
import { parseRestOfState, parseState } from './state-reader';
import { MARK, StateWriter } from './state-writer';

describe.each([
  { form: 'text', stored: (text: string) => text },
  { form: 'bytes', stored: (text: string) => [...splitBytes(new TextEncoder().encode(text), MARK)] },
])('a written state, read as $form', ({ stored }) => {
  const orders = Object.fromEntries(Array.from({ length: 250 }, (_, i) => [`o${i}`, { notes: `é,\tb\n${i}` }]));
  const tree = {
    orders: { ids: Object.keys(orders), entities: orders, loaded: true },
    none: { ids: [], entities: {} },
    tasks: { entities: { t: {} } },
  };
  const write = async () => (await new StateWriter().write(tree, () => true))!.text();

  it('is read back the same, at once or in turns', async () => {
    const text = stored(await write());
    expect(parseState(text)).toEqual(tree);
    const read = parseState(text);
    await parseRestOfState();
    const parse = vi.spyOn(JSON, 'parse');
    expect(read).toEqual(tree);
    expect(parse).not.toHaveBeenCalled();
    parse.mockRestore();
  });

  it('loses a damaged map whole, and nothing else', async () => {
    // Without its colon the second piece, `o100` to `o199`, cannot be parsed. The hundred records
    // read before it are dropped too, while the ids, a list of their own, stay.
    const read = parseState(stored((await write()).replace('"o120":', '"o120"')));
    await parseRestOfState();
    expect(read).toEqual({ ...tree, orders: { ...tree.orders, entities: undefined } });
  });
});
