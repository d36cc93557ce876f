// Both routes load as one piece: what two pieces share would load at every start.
export { DescribeResultsScreen } from "./DescribeResultsScreen";
export { DescribeScreen } from "./DescribeScreen";
