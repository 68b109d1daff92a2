/*
 * Checks the title, next title and progress that the `VqPerformance` constructor derives from four
 * figures. The rows climb the ladder from its lowest title to its top, then end with figures that
 * meet no title.
 */
import { VQTitle, VQTitleRankings } from '../../constants/programs/vq-titles';
import { VqPerformance } from './vq-performance';

type Figure = number | string | null | undefined;

describe('the title ladder', () => {
  it.each<[Figure[], string | null, string | null, number, number]>([
    [[0, 0, 0, 0], 'C*', 'C', 0, 100],
    [[50, 700, 20, 10], 'C*', 'C', 50, 100],
    [[150, 300, 4, 0], 'C', 'EC', 300, 600],
    [[150, null, 0, 0], 'C', 'EC', 0, 600],
    [[100, 600, 0, 0], 'EC', 'LI EC', 0, 1],
    [[100, 600, 3, 0], 'LII EC', 'LIII EC', 3, 4],
    [[100, 600, 7, 0], 'LIV EC', 'LV EC', 7, 8],
    [[150, 700, 30, 0], 'LV EC', 'Premier EC', 6, 6],
    [[150, 700, 11, 2], 'Premier EC', 'Elite EC', 6.5, 8],
    [['150', '700.5', '12', '2'], 'Premier EC', 'Elite EC', 7, 8],
    [[150, 700, 25, 12], 'LI EC-VQX', 'LI EC-VQX', 15, 15],
    [[-1, 700, 1, 0], null, null, 0, 0],
    [[150, 700, 1, undefined], null, null, 0, 0],
  ])('puts the figures %j at %s, next %s, %d of %d', ([sv, psqv, ec_legs, lv_ec_legs], title, next, done, total) => {
    // With 11 and 2 legs the progress is (11 + 2) / 2 = 6.5 of 8; with 30 and 0 the average of 15
    // is capped at 6, though the title is not reached.
    const performance = new VqPerformance({ sv, psqv, ec_legs, lv_ec_legs });
    // A null title looks up no ranking, so undefined is expected.
    expect(performance.currentTitleStatus).toBe(VQTitleRankings[title as VQTitle]);
    expect(performance.nextTitleStatus).toBe(VQTitleRankings[next as VQTitle]);
    expect([performance.nextTitleStatusProgressDone, performance.nextTitleStatusProgressTotal]).toEqual([done, total]);
  });
});
