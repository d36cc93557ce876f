// Pieces that no screen places at present.
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { EditableLabel } from "@/components/fields/EditableLabel";
import { HeaderWithX } from "@/components/headers/HeaderWithX";
import { Row } from "@/components/layout/Row";
import { withGlass } from "@/components/layout/withGlass";
import { TransparentModal } from "@/components/overlays/modals/TransparentModal";
import { TipAlert } from "@/components/overlays/tooltips/TipAlert";
import { MicroFrontend } from "@/components/pages/MicroFrontend";
import { BrandHeroComponent } from "@/components/pictures/BrandHeroComponent";
import { MagicToolCard } from "@/components/pictures/MagicToolCard";
import { Picture } from "@/components/pictures/Picture";
import { SelectableImage } from "@/components/pictures/SelectableImage";
import { ExpandableText } from "@/components/text/ExpandableText";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { showToast } from "@/core/overlays";
import { Section } from "@/gallery/Section";
import { BottomOverlay } from "@/screens/home/components/BottomOverlay";
import { after, before } from "./samplePictures";

/**
 * Six times 90 characters, 540 in all, which on the width of a phone runs well past the three
 * lines that ExpandableText is given.
 */
const longText =
  "Pale oak and linen keep the room light, and one dark piece gives the eye a place to rest. ".repeat(6);
/**
 * Wrapped once, outside the component. Wrapped during render it would be a new component type each
 * time, and React would unmount and mount the text again.
 */
const CentredText = withGlass(Text);

export function ReserveGallery() {
  // Goes round through EditableLabel: `onEdit` stores the text, which comes back as `label`. It is
  // stored untrimmed; `trim()` serves only the check, so a name of nothing but spaces disables the
  // label.
  const [name, setName] = useState("Living room");
  // An index into the two pictures below, so 1 starts on `after`. One number keeps exactly one
  // picture selected, and pressing that one again changes nothing. `setChosen` is passed as it is,
  // so SelectableImage has to call `onPress` with the index.
  const [chosen, setChosen] = useState(1);
  // Shows the toast at once, so most uses wrap it in an arrow function. The "Restyle" card gets
  // `tell` itself, and the title is then whatever the card passes as its first argument.
  const tell = (title: string) => void showToast({ title });
  // In each stage the picture comes first, because later siblings are drawn over earlier ones;
  // placed after the veil it would hide it.
  return (
    <>
      <Section title="A heading and a long text">
        <HeaderWithX title="About this style" onXPress={() => tell("Closed")} />
        <ExpandableText text={longText} maxLines={3} />
      </Section>
      <Section title="On a dark ground">
        <View style={styles.dark}>
          <Row justify="space-between" align="flex-start" style={styles.above}>
            <EditableLabel
              label={name}
              disabled={!name.trim()}
              onEdit={setName}
              onSetLabel={() => tell(name)}
            />
            <View style={styles.tip}>
              <TipAlert />
            </View>
          </Row>
          <Row>
            {[before, after].map((url, i) => (
              <SelectableImage
                key={url}
                {...{ url, i }}
                width={120}
                height={160}
                isSelected={i === chosen}
                onPress={setChosen}
              />
            ))}
          </Row>
        </View>
      </Section>
      <Section title="Tool cards">
        <ScrollView horizontal contentContainerStyle={styles.cards}>
          <MagicToolCard
            id="Restyle"
            imgUrl={after}
            title="Restyle"
            description="The same room in another style."
            onCardPress={tell}
          />
          <MagicToolCard
            id="Relight"
            imgUrl={before}
            title="Relight"
            description="The same room at another hour."
            disabled
          />
        </ScrollView>
      </Section>
      <Section title="Veils">
        <View style={styles.stage}>
          <Picture source={after} style={StyleSheet.absoluteFill} />
          <TransparentModal width={220} height={100}>
            <CentredText style={styles.white}>A card on a veil</CentredText>
          </TransparentModal>
        </View>
        <View style={styles.stage}>
          <Picture source={after} style={StyleSheet.absoluteFill} />
          <BottomOverlay />
        </View>
      </Section>
      <Section title="The fan of rooms, and a page">
        <View style={styles.fan}>
          <BrandHeroComponent />
        </View>
        <MicroFrontend source={config.pages.terms} style={styles.stage} />
      </Section>
    </>
  );
}

/**
 * `stage` needs its fixed height: a picture with `absoluteFill` adds nothing to the layout, and
 * without the height the box would shrink to its other content. `above` lifts the row that holds
 * the tip over the pictures, which come later and would otherwise be drawn on top of it where they
 * overlap.
 */
const styles = StyleSheet.create({
  dark: { padding: 12, borderRadius: 16, backgroundColor: "#181818" },
  above: { zIndex: 1 },
  tip: { marginRight: 36 },
  cards: { gap: 12 },
  stage: { height: 320, borderRadius: 16, overflow: "hidden" },
  fan: { height: 500, overflow: "hidden" },
  white: { color: "white" },
});
