/*
 * Holds the wording that the intro modal and the spectrum panel share, and draws one level as a
 * single run of text with its name in bold.
 */
import { Text } from "@/components/text/Text";
import { useAppSelector } from "@/store/hooks";
import { selectIsExteriorRenovation } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text } from "@/theme/createStyles";

export const spectrumTitle = "Renovation Spectrum";
export const spectrumText =
  "The Renovation Spectrum is a range of renovation levels that you can choose from. Each level represents how much you want to change and renovate your space.";

/**
 * Both wordings are required, because which one is shown is decided only at render.
 */
export type DescribedLevel = {
  id: string;
  name: string;
  descriptions: Record<"interior" | "exterior", string>;
};

/** A level's name and what it does, worded for the open project's kind. */
export function LevelDescription({ level }: { level: DescribedLevel }) {
  // Read from the store and not passed in, so a change of the project's kind rewords each mounted
  // description.
  const isExterior = useAppSelector(selectIsExteriorRenovation);
  return (
    <Text style={styles.line}>
      <Text style={styles.name}>{level.name}</Text>
      {`: ${level.descriptions[isExterior ? "exterior" : "interior"]}`}
    </Text>
  );
}

const styles = createStyles(({ colors, fontFamily }) => ({
  line: text({ fontSize: 12, lineHeight: 18, color: colors.textSecondary }),
  name: text({ fontFamily: fontFamily.bold, color: colors.text }),
}));
