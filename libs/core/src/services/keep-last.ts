/** The function with its last answer kept for as long as it is asked with the same arguments. */
export function keepLast<A extends unknown[], R>(work: (...args: A) => R): (...args: A) => R {
  let last: { args: A; answer: R } | undefined;
  return (...args) => {
    if (!last || args.some((arg, index) => arg !== last?.args[index])) {
      last = { args, answer: work(...args) };
    }
    return last.answer;
  };
}
