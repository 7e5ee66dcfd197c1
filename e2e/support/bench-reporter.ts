import type { Reporter, TestCase, TestError, TestResult } from '@playwright/test/reporter';

/** Prints the figures as one table, and a line's error in its place. */
export default class BenchReporter implements Reporter {
  onStdOut(text: string | Buffer): void {
    process.stdout.write(text);
  }

  onTestEnd({ title }: TestCase, { errors }: TestResult): void {
    for (const { message = '' } of errors) console.error(`${title}: ${message}`);
  }

  onError({ message }: TestError): void {
    console.error(message);
  }
}
