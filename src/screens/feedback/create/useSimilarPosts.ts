// The check for posts like the one that is being written.
import { useIsFocused } from "@react-navigation/native";
import { useState } from "react";
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import type { FeatureRequest } from "@/core/api/feedbackTypes";
import { openDialogs } from "@/core/overlays";
import { failure } from "../shared/alerts";
import { useNewestAnswers } from "../shared/useNewestAnswers";
import { TITLE_MIN_LENGTH } from "./createRequestReducer";

export function useSimilarPosts() {
  const load = useNewestAnswers<"similar">();
  const [requests, setRequests] = useState<FeatureRequest[]>([]);
  const [visible, setVisible] = useState(false);
  // The title also loses its focus when the user moves on: the answer must not open the sheet over a later screen.
  const isFocused = useIsFocused();
  if (visible && !isFocused) setVisible(false);

  const check = (title: string) => {
    const query = title.trim();
    if (visible || query.length < TITLE_MIN_LENGTH) return;
    const show = (found: FeatureRequest[]) => {
      setRequests(found);
      setVisible(found.length > 0 && openDialogs.get().length === 0);
    };
    void load("similar", featureRequestAPI.searchFeatureRequests(query), show, failure());
  };

  return { requests, visible, check, close: () => setVisible(false) };
}
