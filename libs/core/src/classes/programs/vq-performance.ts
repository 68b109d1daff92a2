import { VQTitle, VQTitleFigures, VQTitleRanking, VQTitleRankings } from '../../constants/programs/vq-titles';
import { MarloBaseClass } from '../marlo-base-class';
import { ReportData } from '../reports/report-data';

/** Null counts as 0; a missing figure meets no threshold. */
type Figure = number | string | null;

const LADDER = Object.values(VQTitleRankings);
const THRESHOLDS: readonly (keyof VQTitleFigures)[] = ['sv', 'psqv', 'ec_legs', 'lv_ec_legs'];

/** A seller's current figures, the title that they meet, and how far it is to the next one. */
export class VqPerformance extends MarloBaseClass {
  sv?: Figure;
  estimated_sv?: Figure;
  psqv?: Figure;
  estimated_psqv?: Figure;
  ec_legs?: Figure;
  lv_ec_legs?: Figure;

  currentTitleStatus?: VQTitleRanking;
  /** At the top of the ladder, the top title itself. */
  nextTitleStatus?: VQTitleRanking;
  nextTitleStatusProgressTotal!: number;
  nextTitleStatusProgressDone!: number;

  constructor(figures?: object) {
    super(figures);
    this.getNextTitleStatus();
    this.getNextTitleStatusProgress();
  }

  getNextTitleStatus(): void {
    const current = LADDER.filter(title => THRESHOLDS.every(name => Number(this[name]) >= title[name])).at(-1);
    this.currentTitleStatus = current;
    this.nextTitleStatus = current && (LADDER[current.rank + 1] ?? current);
  }

  getNextTitleStatusProgress(): void {
    [this.nextTitleStatusProgressDone, this.nextTitleStatusProgressTotal] = this.progressToNextTitle();
  }

  private progressToNextTitle(): [done: number, total: number] {
    const { currentTitleStatus: current, nextTitleStatus: next } = this;
    if (!current || !next) {
      return [0, 0];
    }
    if (current.rank < VQTitleRankings[VQTitle.LV_EC].rank) {
      // up to here a single figure separates a title from the next
      const figure = THRESHOLDS.find(name => next[name] > current[name])!;
      return [Number(this[figure]), next[figure]];
    }
    // the average of both kinds of legs: it can be full while one of them is still short
    const total = (next.ec_legs + next.lv_ec_legs) / 2;
    return [Math.min((Number(this.ec_legs) + Number(this.lv_ec_legs)) / 2, total), total];
  }
}

export class VqPerformanceReportData extends ReportData {}

/**
 * The figures of one contact.
 * @public No report asks for them so far.
 */
export class VqContactPerformanceData extends VqPerformanceReportData {}
