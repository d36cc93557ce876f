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
