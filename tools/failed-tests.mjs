/** A reporter for Node's test runner: the file and name of each test that failed, one JSON value a line. */
export default async function* failedTests(events) {
  for await (const { type, data } of events) {
    if (type === 'test:fail' && data.details.error.failureType !== 'subtestsFailed') {
      yield `${JSON.stringify({ file: data.file, name: data.name })}\n`;
    }
  }
}
