// The text and the pictures of a post or a comment while it is written and sent.
import { useState } from "react";
import type { Writing } from "@/core/api/forumApi";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import { type ChosenAsset, routes } from "@/core/routes";
import { auth } from "@/core/services/auth/auth";
import { useDraft } from "@/core/useDraft";

export const sourceOf = ({ userAsset, localAsset }: ChosenAsset) => userAsset?.asset_id ?? localAsset?.uri;

/** A stored picture can only be sent by the account that it was chosen under. */
type Chosen = ChosenAsset & { uid?: string };
type Unsent = { content: string; chosen: Chosen[]; isAnonymous: boolean };

const leftBehind = {
  title: "Picture Left Behind",
  message: "What you had as a guest stays with that account.",
};

const nothing: Unsent = { content: "", chosen: [], isAnonymous: false };

/** `page` names where it is written. Who asks for an anonymous post gets one, whatever was chosen for an earlier draft. */
export function useWriting(page: string, startsAnonymous = false) {
  const { draft, setDraft, discard, isSending, sendOnce } = useDraft(page, nothing);
  const [wish, setWish] = useState<boolean | undefined>(startsAnonymous || undefined);
  const { content, chosen } = draft;
  const isAnonymous = wish ?? draft.isAnonymous;
  const change = (changesOf: (now: Unsent) => Partial<Unsent>) =>
    setDraft((now) => {
      const next = { ...now, isAnonymous, ...changesOf(now) };
      return next.content || next.chosen.length > 0 ? next : nothing;
    });
  const own = chosen.flatMap(({ userAsset }) => userAsset ?? []);
  const files = chosen.flatMap(({ userAsset, localAsset }) => (!userAsset && localAsset) || []);

  /** Nothing happens while it is being sent already. What fails stays where it was written. */
  const send = <Answer>(
    request: (writing: Writing) => Promise<Answer>,
    { onSent, onFailed }: { onSent: (answer: Answer) => void; onFailed: () => void },
  ) =>
    sendOnce(() => {
      const now = auth.currentUser()?.uid;
      const assetIds = chosen.flatMap(({ userAsset, uid = now }) => (uid === now && userAsset?.id) || []);
      return request({ content, files, assetIds }).then(
        (answer) => {
          setDraft(nothing);
          onSent(answer);
          if (assetIds.length < own.length) showToast(leftBehind);
        },
        (error: unknown) => {
          logger.error("Failed to send to the forum", error);
          onFailed();
        },
      );
    });

  return {
    content,
    setContent: (typed: string) => change(() => ({ content: typed })),
    isAnonymous,
    toggleAnonymous() {
      setWish(!isAnonymous);
      change(() => ({ isAnonymous: !isAnonymous }));
    },
    /** Those of the device first. */
    pictures: [...files.map((localAsset) => ({ localAsset })), ...own.map((userAsset) => ({ userAsset }))],
    canSend: content.trim() !== "",
    isSending,
    send,
    choosePicture: () =>
      navigate(routes.assetsScreenModal, {
        onAssetSelected: (asset) =>
          change((now) => ({ chosen: [...now.chosen, { ...asset, uid: auth.currentUser()?.uid }] })),
      }),
    removePicture: (picture: ChosenAsset) =>
      change((now) => ({ chosen: now.chosen.filter((other) => sourceOf(other) !== sourceOf(picture)) })),
    discard,
  };
}

export type WritingDraft = ReturnType<typeof useWriting>;
