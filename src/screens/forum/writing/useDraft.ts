// The text and the pictures of a post or a comment while it is written and sent.
import { useRef, useState } from "react";
import type { Writing } from "@/core/api/forumApi";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import { type ChosenAsset, routes } from "@/core/routes";

export const sourceOf = ({ userAsset, localAsset }: ChosenAsset) => userAsset?.asset_id ?? localAsset?.uri;

export function useDraft() {
  const [content, setContent] = useState("");
  const [chosen, setChosen] = useState<ChosenAsset[]>([]);
  const [isSending, setIsSending] = useState(false);
  // A second press may come before the first has been drawn.
  const isOnItsWay = useRef(false);
  const own = chosen.flatMap(({ userAsset }) => userAsset ?? []);
  const files = chosen.flatMap(({ userAsset, localAsset }) => (!userAsset && localAsset) || []);

  /** The draft stays as it is, whatever the outcome. Nothing happens while it is being sent already. */
  async function send<Answer>(
    request: (writing: Writing) => Promise<Answer>,
    { onSent, onFailed }: { onSent: (answer: Answer) => void; onFailed: () => void },
  ) {
    if (isOnItsWay.current) return;
    isOnItsWay.current = true;
    setIsSending(true);
    await request({ content, files, assetIds: own.map(({ id }) => id) }).then(onSent, (error: unknown) => {
      logger.error("Failed to send to the forum", error);
      onFailed();
    });
    isOnItsWay.current = false;
    setIsSending(false);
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
