import { BusinessFigures } from '../../classes/orders/partner-order';
import { withDecimalSign } from '../../utils/numbers';

/** Such as "12 BV 8 PV". */
export function describeFigures(
  record: { partner_data?: { partner?: BusinessFigures } | null } | null | undefined,
): string {
  return Object.entries(record?.partner_data?.partner ?? {})
    .map(([name, value]) => `${withDecimalSign(value)} ${name.toUpperCase()}`)
    .join(' ');
}
