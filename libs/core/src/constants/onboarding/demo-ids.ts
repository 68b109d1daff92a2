/** The ids of the tutorial's made-up people begin with this. */
export const DEMO_ID_PREFIX = 'bc0a2de6-202f-478d-90f3-';
