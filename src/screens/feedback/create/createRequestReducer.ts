/** The post that is being written. Its texts are as typed; its screenshots are uploaded already. */
export type CreateRequestState = {
  title: string;
  description: string;
  screenshots: string[];
  /**
   * Counts from 0.
   */
  currentStep: number;
};

/**
 * The string is the typed text for the two setters and an address for the two screenshot actions.
 */
export type CreateRequestAction =
  | { type: "SET_TITLE" | "SET_DESCRIPTION" | "ADD_SCREENSHOT" | "REMOVE_SCREENSHOT"; payload: string }
  | { type: "SET_SCREENSHOTS"; payload: string[] }
  | { type: "GO_TO_STEP"; payload: number }
  | { type: "NEXT_STEP" | "PREVIOUS_STEP" | "RESET" };

export const TITLE_MIN_LENGTH = 3;
export const TITLE_MAX_LENGTH = 100;
export const DESCRIPTION_MIN_LENGTH = 1;
export const DESCRIPTION_MAX_LENGTH = 1000;
/**
 * The reducer applies neither this limit nor the length limits, so whoever dispatches has to keep
 * to them.
 */
export const MAX_SCREENSHOTS = 3;

export const emptyPost: CreateRequestState = { title: "", description: "", screenshots: [], currentStep: 0 };

/**
 * Returns a new object for a change and never alters the old one. `RESET` hands out the shared
 * `emptyPost`, so a state must not be mutated.
 */
export function createRequestReducer(state: CreateRequestState, action: CreateRequestAction) {
  switch (action.type) {
    case "SET_TITLE":
      return { ...state, title: action.payload };
    case "SET_DESCRIPTION":
      return { ...state, description: action.payload };
    case "SET_SCREENSHOTS":
      return { ...state, screenshots: action.payload };
    case "ADD_SCREENSHOT":
      return { ...state, screenshots: [...state.screenshots, action.payload] };
    // By its address: positions shift while a deletion is under way.
    case "REMOVE_SCREENSHOT":
      return { ...state, screenshots: state.screenshots.filter((url) => url !== action.payload) };
    case "NEXT_STEP":
      return { ...state, currentStep: state.currentStep + 1 };
    case "PREVIOUS_STEP":
      // Stops at the first step: 0 stays 0.
      return { ...state, currentStep: Math.max(0, state.currentStep - 1) };
    case "GO_TO_STEP":
      return { ...state, currentStep: action.payload };
    case "RESET":
      return emptyPost;
  }
}

/**
 * Blanks at the ends do not count: " ab " has two characters and falls short of the three needed.
 */
export const isComplete = ({ title, description }: CreateRequestState) =>
  title.trim().length >= TITLE_MIN_LENGTH && description.trim().length >= DESCRIPTION_MIN_LENGTH;

/**
 * Looser than `isComplete`: the title "a" is content worth asking about, but not enough to submit.
 */
export const hasContent = ({ title, description, screenshots }: CreateRequestState) =>
  Boolean(title.trim() || description.trim() || screenshots.length);
