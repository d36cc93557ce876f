import { useEffect, useState } from "react";
import { useAppSelector } from "@/store/hooks";

type SentRender = {
  requestId: string;
  /** Gives the user back what was cleared when the service took the request. */
  putBack: () => void;
};

/** Watches the render that it was last told of, in case that ends or is given up without a picture. */
export function useLostRender() {
  const [sent, setSent] = useState<SentRender>();
  const isLost = useAppSelector(({ workspace }) =>
    Boolean(sent && workspace.operation.setbacks[sent.requestId]),
  );
  useEffect(() => {
    if (isLost) sent?.putBack();
  }, [isLost, sent]);
  return setSent;
}
