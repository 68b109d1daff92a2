import { BusinessFigures } from '../../classes/orders/partner-order';
import { formatFigure } from '../../utils/numbers';

/** Such as "12 BV 8 PV ". */
export function describeFigures(
  record: { partner_data?: { partner?: BusinessFigures } | null } | null | undefined,
): string {
  return Object.entries(record?.partner_data?.partner ?? {})
    .map(([name, value]) => `${formatFigure(value)} ${name.toUpperCase()} `)
    .join('');
}
