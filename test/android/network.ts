// Runs before the presets, which put a mute stand-in in the place of Node's network.
export const nodeNetwork = { fetch, Headers, AbortController, AbortSignal };
