import { createContext, type ReactNode, use } from "react";
import { useDraft } from "@/core/useDraft";
import {
  type CreateRequestAction,
  createRequestReducer,
  type CreateRequestState,
  emptyPost,
} from "./createRequestReducer";

type Flow = {
  /** What the flow was opened for. */
  category: string | undefined;
  isFromErrorFallback: boolean;
  /** Leaves the whole flow, if it is still in front. */
  closeFlow: () => void;
};

const actionsOf = (dispatch: (action: CreateRequestAction) => void) => ({
  setTitle: (payload: string) => dispatch({ type: "SET_TITLE", payload }),
  setDescription: (payload: string) => dispatch({ type: "SET_DESCRIPTION", payload }),
  setScreenshots: (payload: string[]) => dispatch({ type: "SET_SCREENSHOTS", payload }),
  addScreenshot: (payload: string) => dispatch({ type: "ADD_SCREENSHOT", payload }),
  removeScreenshot: (payload: string) => dispatch({ type: "REMOVE_SCREENSHOT", payload }),
  nextStep: () => dispatch({ type: "NEXT_STEP" }),
  previousStep: () => dispatch({ type: "PREVIOUS_STEP" }),
  goToStep: (payload: number) => dispatch({ type: "GO_TO_STEP", payload }),
  reset: () => dispatch({ type: "RESET" }),
});

type CreateRequest = Flow & {
  state: CreateRequestState;
  actions: ReturnType<typeof actionsOf>;
  /** The post is on its way: until the answer it can neither be changed nor discarded. */
  isSubmitting: boolean;
  runSubmission: (send: () => Promise<void>) => Promise<void>;
};

const CreateRequestContext = createContext<CreateRequest | undefined>(undefined);

/** Holds the pending post, which waits for its own category until it is sent or discarded. */
export function CreateRequestProvider({ children, ...flow }: Flow & { children: ReactNode }) {
  const page = flow.isFromErrorFallback ? "report of an error" : `feedback post: ${flow.category ?? "any"}`;
  const { draft: state, setDraft, isSending: isSubmitting, sendOnce } = useDraft(page, emptyPost);
  const actions = actionsOf((action) => setDraft((now) => createRequestReducer(now, action)));
  return (
    <CreateRequestContext value={{ ...flow, state, actions, isSubmitting, runSubmission: sendOnce }}>
      {children}
    </CreateRequestContext>
  );
}

export function useCreateRequest() {
  const shared = use(CreateRequestContext);
  if (!shared) throw new Error("useCreateRequest must be used within a CreateRequestProvider");
  return shared;
}
