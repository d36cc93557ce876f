/*
 * Photographs a native view as base64 PNG, or answers undefined without one.
 */
import { captureRef } from "react-native-view-shot";
import type { CaptureView } from "./types";

export const captureView: CaptureView = async (view) =>
  view ? captureRef(view, { format: "png", result: "base64" }) : undefined;
