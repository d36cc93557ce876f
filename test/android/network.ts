// Runs before the presets, which put a mute stand-in in the place of Node's network.
import { WebSocket } from "ws";

process.env.LOCAL_BACKEND_URL = process.env.PHONE_BACKEND_URL;

export const nodeNetwork = { WebSocket, fetch, Headers, FormData, Blob, File, AbortController, AbortSignal };
