// Both routes load as one piece: what two pieces share would load for every user.
export { DescribeResultsScreen } from "./DescribeResultsScreen";
export { DescribeScreen } from "./DescribeScreen";
