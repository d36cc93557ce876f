// The feature's screens share most of their code, so they load as one.
export { DescribeResultsScreen } from "./DescribeResultsScreen";
export { DescribeScreen } from "./DescribeScreen";
