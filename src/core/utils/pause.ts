export const pause = (duration = 0) => new Promise<void>((resolve) => setTimeout(resolve, duration));
