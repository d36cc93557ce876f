import { config } from "@/core/config";
import { localCollections } from "./localCollections";
import type { LiveCollections } from "./types";

/** The SDK is large, so it loads with the first subscription. */
const lazyFirestore: LiveCollections = {
  subscribe(query, reader) {
    let isOver = false;
    let stop: (() => void) | undefined;
    import("./firestoreCollections")
      .then(({ firestoreCollections }) => {
        if (!isOver) stop = firestoreCollections.subscribe(query, reader);
      })
      .catch((error: unknown) => !isOver && reader.onError(error));
    return () => {
      isOver = true;
      stop?.();
    };
  },
};

const { apiKey, projectId } = config.firebase;

/** The app's one door to the document database. */
export const liveCollections = apiKey && projectId ? lazyFirestore : localCollections;
