/*
 * Gives both designer lists the same failure title, leaving retry and style to them.
 */
import type { ComponentProps } from "react";
import { NotLoaded } from "@/components/states/NotLoaded";

export const DesignersNotLoaded = (props: Pick<ComponentProps<typeof NotLoaded>, "onRetry" | "style">) => (
  <NotLoaded title="The designers could not be loaded" {...props} />
);
