import { type ReactElement, Suspense } from "react";
import { Loading } from "./Loading";

/** Shows the spinner while the element's code or content is still on its way. */
export const wrapWithSuspense = (element: ReactElement) => (
  <Suspense fallback={<Loading />}>{element}</Suspense>
);
