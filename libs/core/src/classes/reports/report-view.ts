import { DataFilterModel } from './data-filter-model';
import { Values, assignValues } from '../record';

/** How the user has set a report up, packed into a link. */
export class ReportView {
  reportId!: string;
  /** The page that the link opens. */
  baseUrl!: string;
  period?: DataFilterModel;
  columns?: string[];
  /** The filters whose tab is open. */
  filters!: DataFilterModel[];

  constructor(values: Values<ReportView> = {}) {
    assignValues(this, values);
  }

  /** The view in a link's `view` parameter. Links come from outside: whatever is no view gives none. */
  static fromViewParam(view: string): ReportView | undefined {
    try {
      const values = JSON.parse(atob(decodeURIComponent(view))) as ReportView;
      const { period, columns, filters } = values;
      if ((columns && !Array.isArray(columns)) || ![period, ...filters].every(hasPlainValues)) {
        return undefined;
      }
      return new ReportView({
        ...values,
        ...(period && { period: DataFilterModel.fromStored(period) }),
        filters: filters.map(DataFilterModel.fromStored),
      });
    } catch {
      return undefined;
    }
  }

  getFullUrl(): string {
    const { reportId, baseUrl, period, columns, filters } = this;
    // base64 takes one byte a character, so JSON's own escapes carry the others
    const json = JSON.stringify({ reportId, baseUrl, period, columns, filters }).replace(
      /[\u0100-\uffff]/g,
      character => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
    );
    return `${baseUrl}?id=${reportId}&view=${encodeURIComponent(btoa(json))}`;
  }
}

/** Anything else can't be put into a request, and would stay in the user's stored settings. */
function hasPlainValues(model: DataFilterModel | undefined): boolean {
  return [model?.filter, model?.filterTo, model?.operator].every(value => !value || typeof value !== 'object');
}
