// The app's one way to the console. Never hand it identity tokens or a picture's data.

class Logger {
  log(...args: unknown[]) {
    console.log(...args);
  }
  info(...args: unknown[]) {
    console.info(...args);
  }
  warn(...args: unknown[]) {
    console.warn(...args);
  }
  error(...args: unknown[]) {
    console.error(...args);
  }
  debug(...args: unknown[]) {
    console.debug(...args);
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
