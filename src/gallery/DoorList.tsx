/*
 * Lists the features that have doors and, for the chosen one, the doors themselves. The names come
 * from the folder listing, which is there at once, while a feature's module loads only when it is
 * chosen. The parent owns the choice and the opening of a door; this component only reports
 * presses.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView } from "react-native";
import { Button } from "@/components/buttons/Button";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import type { Door } from "./door";
import { PAGE_PADDING, Section } from "./Section";

// The bundler lists the folder, and makes each of its files a piece that loads when it is asked for.
declare const require: {
  context: (
    folder: string,
    deep: boolean,
    names: RegExp,
    mode: "lazy",
  ) => ((file: string) => Promise<{ doors: Door[] }>) & { keys: () => string[] };
};
/**
 * Subfolders are left out, and so are names with a further dot, such as "boards.test.ts".
 */
const load = require.context("./doors", false, /^\.\/[\w-]+\.tsx?$/, "lazy");
/**
 * Maps the bare name to the key the loader expects: "./boards.ts" is found under "boards".
 */
const files = new Map(load.keys().map((file) => [file.replace(/^\.\/|\.tsx?$/g, ""), file]));

type DoorListProps = {
  feature: string;
  onFeature: (feature: string) => void;
  opening?: Door;
  onEnter: (door: Door) => void;
};

export function DoorList({ feature, onFeature, opening, onEnter }: DoorListProps) {
  // An empty or unknown feature finds no file. The query then stays disabled, and only the feature
  // buttons and the hint are shown.
  const file = files.get(feature);
  // The file is part of the key, so each feature has its own cache entry. Without retries, a
  // module that fails to load shows its error at once.
  const { data: doors, error } = useQuery({
    queryKey: ["gallery doors", file],
    // The query runs only when a file was found, which is what the non-null assertion relies on.
    queryFn: async () => (await load(file!)).doors,
    enabled: Boolean(file),
    retry: false,
  });
  // While one door opens, every door button is disabled and the one being opened shows that it is
  // loading. The feature buttons stay usable.
  return (
    <Screen style={styles.screen}>
      <HeaderRow title="Doors" subtitle="What no control of the app opens" />
      <ScrollView contentContainerStyle={styles.content}>
        <Section title="Features">
          <Row gap={8} wrap>
            {[...files.keys()].map((name) => (
              <Button
                key={name}
                size="sm"
                label={name}
                variant={name === feature ? "dark" : "neutral"}
                onPress={() => onFeature(name)}
              />
            ))}
          </Row>
        </Section>
        <Text style={styles.hint}>F2 brings you back here from any door.</Text>
        {error && <Text role="alert">{error.message}</Text>}
        {doors && (
          <Section title="Opens">
            {doors.map((door) => (
              <Button
                key={door.name}
                label={door.name}
                variant="outline"
                loading={door === opening}
                disabled={Boolean(opening)}
                onPress={() => onEnter(door)}
              />
            ))}
          </Section>
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.background }),
  hint: text({
    ...theme.textVariants.sm,
    color: theme.colors.textSecondary,
    paddingBottom: theme.spacing.lg,
  }),
  content: view({ paddingHorizontal: PAGE_PADDING }),
}));
