/*
 * Checks what text or number a cell of the programme reports shows for a given row. Each case
 * names a column by its header, hands that column and a row to cellValue and compares the answer
 * strictly. The English texts are loaded before each case, because an expected value such as "12
 * PSQV" contains a translated word.
 */
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { Report } from '../../classes/reports/report';
import { ReportRow, cellValue } from '../../classes/reports/report-column';
import { FastStartReport, RisingStarReport, WayfarerReport } from './program-reports';

/**
 * Without an argument report_columns is undefined, which stands for a row that brings no figures.
 */
const figures = (report_columns?: object) => ({ extra_data: { report_columns } });

describe('the cells of the programme reports', () => {
  beforeEach(loadEnglishTexts);

  it.each<[string, ReportRow | undefined, unknown, Report]>([
    ['build_skill_miles', figures({ build_skill_miles: 250 }), 250, WayfarerReport],
    ['build_skill_miles', figures(), 0, WayfarerReport],
    ['progress', { progress_collected: 12, progress_type: 'psqv' }, '12 PSQV', FastStartReport],
    ['progress', {}, '0', FastStartReport],
    ['liec_hold_bonus', figures({ liec_hold_bonus: 100, liec_hold_period: 202403 }), '100, 202403', RisingStarReport],
    ['liec_hold_bonus', figures({ liec_hold_bonus: 0, liec_hold_period: 202403 }), '', RisingStarReport],
    ['liiec_achieve_bonus', figures({ liiec_achieve_bonus: 150 }), '', RisingStarReport],
    ['liiec_hold_bonus', undefined, '', RisingStarReport],
    ['enrollment_date', { contact: {} }, '', RisingStarReport],
  ])('%s of %j is %j', (name, row, expected, report) => {
    // The field stands in where a column has no header of its own; "progress" is found by its
    // header, since its field is progress_collected.
    const column = report.gridColumnOptions.find(({ field, headerName = field }) => headerName === name)!;
    expect(cellValue(column, row)).toBe(expected);
  });
});
