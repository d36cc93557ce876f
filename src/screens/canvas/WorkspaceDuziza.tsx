// The canvas: the open project's picture, what the user asks to change in it, and the results.
import { Screen } from "@/components/Screen";
import { useProjectJobs } from "@/flows/renovation/useProjectJobs";
import { createStyles, view } from "@/theme/createStyles";
import { DisplayImageSection } from "./picture/DisplayImageSection";

export function WorkspaceDuziza() {
  useProjectJobs();
  return (
    <Screen style={styles.screen}>
      <DisplayImageSection />
    </Screen>
  );
}

const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.background }),
}));
