/** The same in every state: long lists place their rows by it. */
export const TASK_ROW_HEIGHT = 88;
