/*
 * Shows the whole draft for a last look before it is sent, and changes nothing in it. The
 * attachments card walks photoSections and reads the draft's list for each section, so the count
 * in its caption and the strips below it come from the same lists. The details card shows the two
 * texts, with a fallback for a blank one.
 */
import { ScrollView, View } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { counted } from "@/core/utils/text";
import { createStyles, image, view } from "@/theme/createStyles";
import { WIDTH } from "@/theme/viewport";
import type { ConsultationDraft } from "../data/submitDraft";
import { Introduction } from "../shared/Introduction";
import { look } from "../shared/look";
import { photoSections } from "./photoSections";

export function FinalReviewStep({ draft }: { draft: ConsultationDraft }) {
  // Joins the lists of all sections before counting: 3 space photos, 1 floor plan and no
  // inspiration photos give 4.
  const total = photoSections.flatMap(({ list }) => draft[list]).length;
  return (
    <ScrollView
      role="group"
      aria-label="Final review. Attachments and project details before submitting."
      contentContainerStyle={look.page}
    >
      <Introduction title="Review & Submit" line="Make sure everything looks good before submitting" />
      <View
        role="group"
        aria-label="Attachments section. Space photos, floor plans, and inspiration photos."
        style={look.card}
      >
        <Text style={look.caption}>{`ATTACHMENTS (${counted(total, "photo").toUpperCase()})`}</Text>
        {photoSections.map(({ list, kind }) => (
          <PhotoStrip key={list} photos={draft[list]} kind={kind} />
        ))}
      </View>
      <View
        role="group"
        aria-label="Project details section. Project title and description."
        style={look.card}
      >
        <Text style={look.caption}>PROJECT DETAILS</Text>
        <Detail label="Project Title" value={draft.spaceName} />
        <Detail label="Describe your situation" value={draft.description} />
      </View>
    </ScrollView>
  );
}

function PhotoStrip({ photos, kind }: { photos: string[]; kind: string }) {
  // A section without photos leaves out its caption along with its strip, so an optional section
  // that was skipped takes no room.
  if (photos.length === 0) return null;
  // The same words serve as the strip's spoken label and as the text below it, so the two can't
  // differ.
  const line = counted(photos.length, `${kind} photo`);
  return (
    <View style={styles.pair}>
      <ScrollView
        horizontal
        role="group"
        aria-label={line}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {photos.map((uri, index) => (
          <Picture key={index} source={uri} alt="" style={styles.thumbnail} />
        ))}
      </ScrollView>
      <Text style={look.small}>{line}</Text>
    </View>
  );
}

/**
 * Trimming decides only whether there is anything to show. A value of three spaces reads "Not
 * provided", while " Loft " is shown just as it was typed, spaces included.
 */
const Detail = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.pair}>
    <Text style={look.label}>{label}</Text>
    <Text style={look.body}>{value.trim() ? value : "Not provided"}</Text>
  </View>
);

/**
 * Thumbnails are square, a fifth of WIDTH on a side: 80 for a WIDTH of 400.
 */
const styles = createStyles(({ spacing, borderRadius }) => ({
  pair: view({ gap: spacing.xs }),
  strip: view({ gap: spacing.sm }),
  thumbnail: image({ width: WIDTH / 5, height: WIDTH / 5, borderRadius: borderRadius.base }),
}));
