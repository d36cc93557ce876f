// What the app needs of a document database.

export type LiveQuery = {
  /** Such as "users/ada/chat/7/messages". */
  path: string;
  /** Ascending. A document without this field is left out. */
  orderBy: string;
};

export type LiveReader = {
  /** The whole collection: once at first, also when it is empty, and again after every change. */
  onSnapshot: (documents: unknown[]) => void;
  /** The service refused, and the subscription is over. A lost connection is no error: it is taken up again. */
  onError: (error: unknown) => void;
};

export type LiveCollections = {
  /** Answers with the function that ends the subscription; nothing is delivered after it. */
  subscribe(query: LiveQuery, reader: LiveReader): () => void;
};
