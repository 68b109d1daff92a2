/** Of two rings side by side. */
export const RING_COLOURS = { first: '#00778B', second: '#87A752' } as const;
