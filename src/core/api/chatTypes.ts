// A message of the assistant chat, as the document database keeps it.

export type ChatSuggestion = { id: string; content: string; action: string };

export type ChatMessagePayload = {
  /** "info" and "normal" are texts, "input" is the user's picture, "output" the assistant's pictures. */
  type: string;
  /** Markdown, but for the user's own words. */
  content?: string;
  /** Stored image ids, or local file addresses of pictures not stored yet. */
  images?: string[];
  aspectRatio?: number;
  /** Known on the device before the picture is stored; wins over `aspectRatio`. */
  tempAspectRatio?: number;
  suggestions?: ChatSuggestion[];
};

export type ChatMessage = {
  chat_id: string;
  message_id: string;
  /** "user" for the user's own; anything else is the assistant. */
  source: string;
  timestamp: string;
  payload: ChatMessagePayload;
};

export type SelectedSuggestion = { parent_message_id: string; suggestion_id: string };
