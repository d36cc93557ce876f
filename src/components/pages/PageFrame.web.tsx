import type { PageFrameProps } from "./types";

/** The page may do all but steer the app's own window. */
const sandbox = "allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox";

export const PageFrame = ({ address, title, onLoadingChange }: PageFrameProps) => (
  <iframe
    src={address}
    {...{ title, sandbox }}
    onLoad={() => onLoadingChange(false)}
    style={{ flex: 1, border: 0 }}
  />
);
