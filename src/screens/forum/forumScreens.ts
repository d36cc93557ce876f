// The feature's screens share most of their code, so they load as one.
export { PostDetail } from "./detail/PostDetail";
export { Forum } from "./feed/Forum";
export { CreatePost } from "./writing/CreatePost";
