// Comparison, zoom, rows, tooltips, balanced text and video.
import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { videoAssets } from "@/assets/videos";
import { BalancedText } from "@/components/text/BalancedText";
import { Button } from "@/components/buttons/Button";
import { CardLane } from "@/components/layout/CardLane";
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { Picture } from "@/components/pictures/Picture";
import { Row } from "@/components/layout/Row";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { Tooltip } from "@/components/overlays/tooltips/Tooltip";
import { useTooltip } from "@/components/overlays/tooltips/useTooltip";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { ZoomableView } from "@/components/pictures/zoom/ZoomableView";
import { showToast } from "@/core/overlays";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { after, before, shape } from "./samplePictures";
import { PAGE_PADDING, Section } from "@/gallery/Section";

/**
 * Sizes are worked out from the window on each render, so turning the device or resizing the
 * browser lays the slider, the zoom and the video out again.
 */
export function PicturesGallery() {
  // Takes the padding off both sides. Were PAGE_PADDING 16, a window of 390 would leave 358.
  const width = useWindowDimensions().width - 2 * PAGE_PADDING;
  // With a width of 360 the height is 270. Both pictures of the slider get this same size, so that
  // they match point for point under the divider.
  const size = { width, height: width / shape };
  // The value itself says nothing about where the slider stands. Each press flips it, to true, to
  // false, to true, so `triggerAnimation` changes every time; a flag that was only ever set to
  // true would change once and then no more.
  const [isCentred, setCentred] = useState(false);
  // The lane holds `after` twice, so its keys are made from the index; the ids would give two
  // equal keys. The negative margin widens the block past the padding and leaves 4 on each side:
  // with a padding of 16 it is -12.
  return (
    <>
      <Section title="Comparison slider">
        <ComparisonSlider
          width={width}
          before={<Picture source={before} style={size} />}
          after={<Picture source={after} style={size} />}
          leftSubText="1024 x 768"
          rightSubText="2048 x 1536"
          triggerAnimation={isCentred}
          animateLeftToRightAndMiddle
          style={styles.rounded}
        />
        <Button label="Back to the middle" size="sm" variant="soft" onPress={() => setCentred(!isCentred)} />
      </Section>
      <Section title="Zoom with two fingers, or the wheel">
        <View style={[size, styles.rounded]}>
          <ZoomableView imageWidth={size.width} imageHeight={size.height}>
            <Picture source={after} alt="A living room" style={size} />
          </ZoomableView>
        </View>
      </Section>
      <Section title="A row of cards under its heading">
        <View style={{ marginHorizontal: -PAGE_PADDING + 4 }}>
          <SectionHeader title="Your rooms" onPress={() => showToast({ title: "All rooms" })} />
          <CardLane
            label="Your rooms"
            items={[after, before, after]}
            keyOf={(_id, index) => String(index)}
            renderItem={(id) => <Picture source={id} alt="A room" style={styles.card} />}
          />
          <SectionHeader title="Saved images" subtitle="Nothing here yet" />
        </View>
      </Section>
      <Tooltips />
      <Section title="Balanced text">
        <BalancedText style={styles.tip}>
          Natural light changes a room more than any colour on its walls ever will
        </BalancedText>
      </Section>
      <Section title="Video">
        <VideoPlayer
          source={videoAssets.AppIntro}
          shouldPlay
          loop
          isMuted
          resizeMode="cover"
          style={[size, styles.rounded]}
        />
      </Section>
    </>
  );
}

/**
 * A component of its own, so that whatever state `useTooltip` holds renders this section again and
 * not the slider and the video above. The first tips wrap their button in Tooltip; the last one is
 * driven by the hook.
 */
function Tooltips() {
  // The hook's two results go to different places: `anchorRef` to the View around the button, to
  // mark what the tip belongs to, and `toggle` to the button's press. Without either one the tip
  // has no anchor or no way to open.
  const { anchorRef, toggle } = useTooltip({
    content: "Everything you saved is here",
    animation: "fade",
    placement: "bottom",
    renderInModal: false,
    withBackdrop: true,
  });
  // `collapsable={false}` matters on Android, where a View that only holds its child may be
  // flattened out of the native tree, and the ref would then have nothing to measure.
  return (
    <Section title="Tooltips">
      <Row gap={8} wrap>
        <Tooltip content="Takes back the last change">
          <Button label="Press" size="sm" variant="outline" />
        </Tooltip>
        <Tooltip
          content="A longer hint that runs over more than one line of its bubble"
          animation="shift"
          placement="bottom-start"
          withBackdrop
        >
          <Button label="In a window" size="sm" variant="outline" />
        </Tooltip>
        <Tooltip content="Beside" trigger="hover" placement="right">
          <Button label="Hover" size="sm" variant="outline" />
        </Tooltip>
        <View ref={anchorRef} collapsable={false}>
          <Button label="Highlighted" size="sm" variant="outline" onPress={toggle} />
        </View>
      </Row>
    </Section>
  );
}

/**
 * `overflow: "hidden"` is what cuts the children to the rounded corners. In the zoom section it
 * also keeps the enlarged picture inside its frame.
 */
const styles = createStyles((theme) => ({
  rounded: view({ borderRadius: theme.borderRadius.xl, overflow: "hidden" }),
  card: image({ width: 160, height: 120, borderRadius: theme.borderRadius.xl }),
  tip: text({ textAlign: "center", fontSize: theme.fontSize.lg, lineHeight: theme.lineHeight.lg }),
}));
