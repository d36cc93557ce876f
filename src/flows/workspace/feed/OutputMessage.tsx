/*
 * Draws one message of the feed: its text, the matching pictures and its date. The pictures are
 * not taken from the message but looked up in the store by id, so a deleted one disappears from
 * here without the message being changed.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { FeedMessage } from "@/components/messages/FeedMessage";
import type { MessageRecord } from "@/components/messages/messageRecord";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceOutputImages } from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { OutputImageRow } from "./OutputImageRow";

type OutputMessageProps = {
  item: MessageRecord;
  /**
   * Each row keeps the first handler it gets, so this one must not depend on values that change
   * between renders.
   */
  onDelete: (imageId: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** A render's message with those of its pictures that the open project still has. */
export function OutputMessage({ item, onDelete, style }: OutputMessageProps) {
  // The id is also tested for being set: without that, a message with no id would match pictures
  // that lack one of these fields.
  const { content, outputId: id } = item.payload;
  // A message names one picture's record, or the render that made several.
  const images = useAppSelector(selectWorkspaceOutputImages).filter(
    ({ outputId, transformationId }) => id && (outputId === id || transformationId === id),
  );
  // Once no picture matches, the original text gives way to a note, and the date stays.
  return (
    <View style={[styles.message, style]}>
      <FeedMessage message={images.length ? content : "Deleted renovations"} />
      {images.map(({ imageId }) => (
        <OutputImageRow key={imageId} image={imageId} aspectRatio={1.5} onDeletePress={onDelete} />
      ))}
      <RelativeDateText date={item.timestamp} />
    </View>
  );
}

const styles = createStyles(() => ({ message: view({ marginVertical: 15 }) }));
