/*
 * Renders the circle with one set of inputs per row and compares its texts and the filled part of
 * its ring, also for missing, textual and excessive figures.
 */
import { render } from '../../../../../../../src/testing/render';
import { ProgressCircleComponent } from './progress-circle.component';

describe('a progress circle', () => {
  // The text rounds while the ring rounds down: 2 of 3 is 66.67, so "67%" stands beside 66. 150 of
  // 100 still reads "150%", but the ring stops at 100.
  it.each([
    [{}, ['0', 'of 1'], 0],
    [{ done: 29, total: 100 }, ['29', 'of 100'], 29],
    [{ done: 2, total: 3, showPercent: true }, ['67%'], 66],
    [{ done: 1, total: 8, showPercent: true, subTitle: 'sold' }, ['13%', 'sold'], 12],
    [{ done: 150, total: 100, showPercent: true }, ['150%'], 100],
    [{ done: '1234.56789', total: 2000, inlineProgress: true }, ['1,234.568', '/2,000'], 61],
    [{ done: 5, total: 0 }, ['5', 'of ?'], 0],
    [{ done: 5, total: null, showPercent: true }, ['0%'], 0],
    [{ done: -5, total: 10 }, ['-5', 'of 10'], 0],
    [{ done: 'n/a', total: 10, showPercent: true }, ['0%'], 0],
    [{ done: 1, hideDenominator: true, denominatorLabel: 'points' }, ['1', 'points'], 100],
    [{ done: 1, total: 2, img: '/a.svg' }, [], 50],
    [{ displayOnly: true }, ['1,000 points', 'or', '10,000 group points'], 0],
  ])('with %o reads %j and is filled to %d', (inputs, lines, filled) => {
    const { all, texts } = render(ProgressCircleComponent, inputs);
    expect(texts('span')).toEqual(lines);
    // `parseFloat` takes the first number of the dash pattern; without a ring it counts as 0.
    expect(parseFloat(all('.component__filling')[0]?.style.strokeDasharray ?? '0')).toBe(filled);
  });
});
