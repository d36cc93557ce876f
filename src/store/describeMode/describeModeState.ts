// Making pictures of a space from a written description.
export type DescribeSampleImage = { id: string; image: string; prompt?: string };

/** `image` is a stored picture's id, a web address or a data URL. */
export type DescribeResultImage = { id: string; image: string };

export type DescribeModeState = {
  inspirationImages: DescribeSampleImage[];
  loading: boolean;
  /** Exactly as typed. */
  prompt: string;
  /** "none" while no style is chosen. */
  selectedStyleId: string;
  result: DescribeResultImage[];
  /** Since the latest results came, one of them has gone to a board. */
  isSaved: boolean;
  /** The requests that this visit of the results waits for. The answer to any other is dropped. */
  awaited: string[];
};

export const initialDescribeModeState: DescribeModeState = {
  inspirationImages: [],
  loading: false,
  prompt: "",
  selectedStyleId: "none",
  result: [],
  isSaved: false,
  awaited: [],
};
