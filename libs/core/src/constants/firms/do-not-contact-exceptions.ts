/** The ids of the firms whose sellers may contact prospects also in countries that forbid it to others. */
export const DoNotContactExceptions: readonly string[] = [];
