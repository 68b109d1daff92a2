/** The firm's own yellow. */
export const RING_COLOUR = '#ffcd00';
