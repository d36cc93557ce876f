// The text and the pictures of a post or a comment while it is written and sent.
import { useState } from "react";
import type { Writing } from "@/core/api/forumApi";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import { type ChosenAsset, routes } from "@/core/routes";
import { useOneAtATime } from "@/core/useOneAtATime";

export const sourceOf = ({ userAsset, localAsset }: ChosenAsset) => userAsset?.asset_id ?? localAsset?.uri;

export function useDraft() {
  const [content, setContent] = useState("");
  const [chosen, setChosen] = useState<ChosenAsset[]>([]);
  const { isRunning: isSending, run } = useOneAtATime();
  const own = chosen.flatMap(({ userAsset }) => userAsset ?? []);
  const files = chosen.flatMap(({ userAsset, localAsset }) => (!userAsset && localAsset) || []);

  /** The draft stays as it is, whatever the outcome. Nothing happens while it is being sent already. */
  function send<Answer>(
    request: (writing: Writing) => Promise<Answer>,
    { onSent, onFailed }: { onSent: (answer: Answer) => void; onFailed: () => void },
  ) {
    return run(() =>
      request({ content, files, assetIds: own.map(({ id }) => id) }).then(onSent, (error: unknown) => {
        logger.error("Failed to send to the forum", error);
        onFailed();
      }),
    );
  }

  return {
    content,
    setContent,
    /** Those of the device first. */
    pictures: [...files.map((localAsset) => ({ localAsset })), ...own.map((userAsset) => ({ userAsset }))],
    canSend: content.trim() !== "",
    isSending,
    send,
    choosePicture: () =>
      navigate(routes.assetsScreenModal, {
        onAssetSelected: (asset) => setChosen((others) => [...others, asset]),
      }),
    removePicture: (picture: ChosenAsset) =>
      setChosen((all) => all.filter((other) => sourceOf(other) !== sourceOf(picture))),
    clear() {
      setContent("");
      setChosen([]);
    },
  };
}

export type Draft = ReturnType<typeof useDraft>;
