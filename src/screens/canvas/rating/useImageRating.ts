// What this device knows of the ratings of the shown result.
import { useEffect, useState } from "react";
import { keyValueStore } from "@/core/device/keyValueStore";

type Rating = "none" | "quick" | "detailed";

const quickKey = (imageId: string) => `feedback_${imageId}`;
const detailedKey = (imageId: string) => `feedback_detailed_${imageId}`;

async function readRating(imageId: string): Promise<Rating> {
  if ((await keyValueStore.get(detailedKey(imageId))) !== null) return "detailed";
  return (await keyValueStore.get(quickKey(imageId))) === null ? "none" : "quick";
}

const remember = (key: string, value: string) => void keyValueStore.set(key, value).catch(() => undefined);

export function useImageRating(imageId: string | undefined) {
  const [known, setKnown] = useState<{ imageId: string; isDone: boolean }>();
  const settle = (isDone: boolean) => imageId && setKnown({ imageId, isDone });

  useEffect(() => {
    if (!imageId) return;
    let isCurrent = true;
    const show = (rating: Rating) => isCurrent && setKnown({ imageId, isDone: rating !== "none" });
    readRating(imageId).then(show, () => show("none"));
    return () => {
      isCurrent = false;
    };
  }, [imageId]);

  return {
    /** False also until the device has answered, so that the buttons of a rated picture never flash up. */
    isRatable: known !== undefined && known.imageId === imageId && !known.isDone,
    rememberLike: () => {
      if (imageId) remember(quickKey(imageId), "like");
      settle(true);
    },
    /** The buttons stay until another picture is shown: more can be said. */
    rememberDislike: () => {
      if (imageId) remember(quickKey(imageId), "dislike");
    },
    rememberDetails: () => {
      if (imageId) remember(detailedKey(imageId), "true");
      settle(true);
    },
  };
}
