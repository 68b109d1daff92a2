/*
 * Lists the stops of the tour on the business dashboard, reached from the "more" page by one tap.
 * The rows differ in the account and in what `/metrics` answers: the back end's own figures, a
 * prepared object or a failure.
 */
import { Stop, answering, failing, text } from './runner/stop.ts';

const INGRID = 5;
const path = '/app/more';
const steps = [text('my_business')];

/**
 * Holds a negative amount, zeros, and a currency code without an amount in that currency.
 */
const withGaps = {
  associate_join_date: '2026-01-10',
  lifetime_earnings: -40,
  year_to_date_earnings: { earningsUsd: 0, earningsLocalCurrencyCode: 'CAD', memberCountry: 'CA' },
  cycle_volume_left: 0,
};
/**
 * The ranks stand at 5 of 4, past the full mark, while the points reach 64% and the group points
 * 72%. The month's own points are negative.
 */
const established = {
  days: 400,
  ranks: { numerator: 5, denominator: 4, next: 'Director' },
  enhancedCommission: {
    hasFivePercentEnhancedCommission: true,
    points: { numerator: 640, denominator: 1000 },
    groupPoints: { numerator: 7200, denominator: 10_000 },
  },
  monthToDate: { points: -12.5, groupPoints: 7200 },
};

export default [
  { name: 'dashboard', path, steps, shows: text('view_profile'), whole: true, largeTexts: true },
  { name: 'gaps', path, prepare: answering('/metrics', withGaps), steps, shows: text('earnings'), whole: true },
  { name: 'failing', path, prepare: failing('/metrics'), steps, shows: text('wheres_my_business_data') },
  { name: 'pellun-new', account: INGRID, path, steps, shows: 'pellun-fast-track', whole: true },
  {
    name: 'pellun-established',
    account: INGRID,
    path,
    prepare: answering('/metrics', established),
    steps,
    shows: 'pellun-rank-advancement',
    whole: true,
  },
  { name: 'pellun-info', account: INGRID, path, steps: [...steps, text('info')], shows: text('site') },
] satisfies Stop[];
