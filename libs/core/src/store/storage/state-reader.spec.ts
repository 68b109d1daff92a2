import { parseRestOfState, parseState } from './state-reader';
import { StateWriter } from './state-writer';

describe('a written state', () => {
  const orders = Object.fromEntries(Array.from({ length: 250 }, (_, i) => [`o${i}`, { notes: `a,\tb\n${i}` }]));
  const tree = { orders: { entities: orders, loaded: true }, none: { entities: {} }, tasks: { entities: { t: {} } } };
  const write = async () => (await new StateWriter().write(tree, () => true))!.text();

  it('is read back the same, at once or in turns', async () => {
    const text = await write();
    expect(parseState(text)).toEqual(tree);
    const read = parseState(text);
    await parseRestOfState();
    const parse = vi.spyOn(JSON, 'parse');
    expect(read).toEqual(tree);
    expect(parse).not.toHaveBeenCalled();
    parse.mockRestore();
  });

  it('loses a damaged map whole, and nothing else', async () => {
    const read = parseState((await write()).replace('"o120":', '"o120"'));
    await parseRestOfState();
    expect(read).toEqual({ ...tree, orders: { entities: undefined, loaded: true } });
  });
});
