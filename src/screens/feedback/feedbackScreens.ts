// The feature's screens share most of their code, so they load as one.
export { FeedbackBoardScreen } from "./board/FeedbackBoardScreen";
export { FeedbackNavigator } from "./create/FeedbackNavigator";
export { FeatureRequestDetailScreen } from "./detail/FeatureRequestDetailScreen";
