// The app's one way to the console. Texts lose their secrets on the way; never hand it a picture's data.
import { redacted } from "./utils/withoutSecrets";

class Logger {
  log(...args: unknown[]) {
    console.log(...redacted(args));
  }
  info(...args: unknown[]) {
    console.info(...redacted(args));
  }
  warn(...args: unknown[]) {
    console.warn(...redacted(args));
  }
  error(...args: unknown[]) {
    console.error(...redacted(args));
  }
  debug(...args: unknown[]) {
    console.debug(...redacted(args));
  }
}

export const logger = new Logger();

/** From now on, no warning whose text matches reaches the console, whoever writes it. */
export function dropWarnings(pattern: RegExp) {
  const warn = console.warn;
  console.warn = (...args: unknown[]) => {
    // Not everything can be turned into text, and a warning must never throw.
    const texts = args.map((arg) =>
      arg instanceof Error ? arg.message : typeof arg === "string" ? arg : "",
    );
    if (!pattern.test(texts.join(" "))) warn(...args);
  };
}
