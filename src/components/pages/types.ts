export type PageFrameProps = {
  address: string;
  /** What a screen reader calls it. */
  title: string;
  /** `false` follows however a load has ended. */
  onLoadingChange: (isLoading: boolean) => void;
};
