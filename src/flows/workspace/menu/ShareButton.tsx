import type { ComponentProps } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { shareResult } from "@/core/device/shareImage";
import { useOneAtATime } from "@/core/useOneAtATime";

type ShareButtonProps = Partial<ComponentProps<typeof IconButton>> & {
  /** Any picture reference. */
  picture: string | undefined;
  eventPayload?: { source: string };
};

/** Shares a result. It rests until that is over: the picture may have to be fetched before the share sheet opens. */
export function ShareButton({ picture, eventPayload, disabled, ...button }: ShareButtonProps) {
  const { isRunning, run } = useOneAtATime();
  return (
    <IconButton
      icon="share"
      label="Share"
      {...button}
      disabled={disabled || isRunning}
      onPress={() => void run(() => shareResult(picture, eventPayload))}
    />
  );
}
