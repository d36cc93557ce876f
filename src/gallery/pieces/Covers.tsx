// Pieces that cover the screen they stand on.
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { ReanimatedModal } from "@/components/feedback/ReanimatedModal";
import { FullScreenUpscalerLoader } from "@/components/loaders/FullScreenUpscalerLoader";
import { IconButton } from "@/components/buttons/IconButton";
import { ImageViewer } from "@/components/pictures/imageViewer/ImageViewer";
import { Loader } from "@/components/loaders/Loader";
import { Picture } from "@/components/pictures/Picture";
import { Zoomable } from "@/components/pictures/zoom/Zoomable";
import { showActionSheet, showToast } from "@/core/overlays";
import { imageUrl } from "@/core/utils/imageUrl";
import { after, before, shape } from "./samplePictures";

/**
 * `as const` keeps the literal names, so that Cover is a union of them and not plain string. A
 * name added here is accepted as `shown`, yet covers nothing until the component compares with it.
 */
export const covers = ["Question", "Wait", "Upscaling", "Zoomable", "Viewer"] as const;
export type Cover = (typeof covers)[number];

/**
 * The caller owns what is up: `shown` equals one name at a time, and undefined shows nothing. The
 * question and the plain loader stay mounted and only change `visible`; the others are mounted
 * while named, so they start afresh each time. "Wait" and "Upscaling" are given no `onClose`, so
 * the caller has to clear `shown` by itself.
 */
export function Covers({ shown, onClose }: { shown?: Cover; onClose: () => void }) {
  const { width } = useWindowDimensions();
  // `shape` is width by height, hence the division: a window 400 wide gives a picture 300 high.
  const size = { width, height: width / shape };
  return (
    <>
      <ReanimatedModal
        visible={shown === "Question"}
        onClose={onClose}
        onConfirm={({ feedback, input }) => {
          // The modal's `visible` follows `shown`, so it stays up unless the caller is told to
          // clear it.
          onClose();
          // Dropping blank parts keeps the colon for two real ones: "Good" and "more light" give
          // "Good: more light", "Good" alone stays "Good".
          showToast({ title: [feedback, input].filter(Boolean).join(": "), preset: "done" });
        }}
        enableFeedback
        enableInput
        title="Was this what you had in mind?"
        description="Tell us what you like, and what you would change."
      />
      <Loader visible={shown === "Wait"} />
      {shown === "Upscaling" && <FullScreenUpscalerLoader />}
      {shown === "Zoomable" && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: "black" }]}>
          <Zoomable contentSize={size}>
            <Picture source={after} alt="The room, enlarged" style={size} />
          </Zoomable>
          <IconButton
            icon="close"
            label="Close"
            tone="dark"
            onPress={onClose}
            style={{ position: "absolute", top: 16, right: 16 }}
          />
        </View>
      )}
      {shown === "Viewer" && (
        <ImageViewer
          uris={[before, after].map((id) => imageUrl(id, "public"))}
          onClose={onClose}
          onOptions={() => showActionSheet({ options: [{ text: "Cancel", style: "cancel" }] })}
          onLongPress={(index) => showToast({ title: `Held image ${index + 1}` })}
        />
      )}
    </>
  );
}
