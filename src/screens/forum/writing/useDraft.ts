// The text and the pictures of a post or a comment while it is written and sent.
import { useState } from "react";
import type { Writing } from "@/core/api/forumApi";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import { type ChosenAsset, routes } from "@/core/routes";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useUnsent } from "@/core/useUnsent";

export const sourceOf = ({ userAsset, localAsset }: ChosenAsset) => userAsset?.asset_id ?? localAsset?.uri;

type Unsent = { content: string; chosen: ChosenAsset[]; isAnonymous: boolean };

/** `page` names where it is written: there it comes back if it fails after the user has left. */
export function useDraft(page: string, startsAnonymous = false) {
  const [content, setContent] = useState("");
  const [chosen, setChosen] = useState<ChosenAsset[]>([]);
  const [isAnonymous, setIsAnonymous] = useState(startsAnonymous);
  const keep = useUnsent<Unsent>(page, (unsent) => {
    setContent((typed) => [unsent.content, typed].filter(Boolean).join("\n"));
    setChosen((others) => [...unsent.chosen, ...others]);
    setIsAnonymous((isHidden) => isHidden || unsent.isAnonymous);
  });
  const { isRunning: isSending, run } = useOneAtATime();
  const own = chosen.flatMap(({ userAsset }) => userAsset ?? []);
  const files = chosen.flatMap(({ userAsset, localAsset }) => (!userAsset && localAsset) || []);

  /** The draft stays as it is, whatever the outcome. Nothing happens while it is being sent already. */
  function send<Answer>(
    request: (writing: Writing) => Promise<Answer>,
    { onSent, onFailed }: { onSent: (answer: Answer) => void; onFailed: () => void },
  ) {
    const bringBack = keep({ content, chosen, isAnonymous });
    return run((isOpen) =>
      request({ content, files, assetIds: own.map(({ id }) => id) }).then(onSent, (error: unknown) => {
        logger.error("Failed to send to the forum", error);
        if (!isOpen()) bringBack();
        onFailed();
      }),
    );
  }

  return {
    content,
    setContent,
    isAnonymous,
    setIsAnonymous,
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
