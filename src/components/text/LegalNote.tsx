/*
 * Puts a sentence of consent on screen with two links inside it, both of which open the same
 * route.
 */
import { Text } from "./Text";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { createStyles, text } from "@/theme/createStyles";

/**
 * The title is both the words shown and the route's only parameter, so rewording a link also
 * changes what the screen receives.
 */
function LegalLink({ title }: { title: string }) {
  return (
    <Text
      role="link"
      style={styles.link}
      onPress={() => navigate(routes.mobileLegalWebViewScreen, { title })}
    >
      {title}
    </Text>
  );
}

export function LegalNote() {
  return (
    <Text style={styles.note}>
      By continuing, you agree to our <LegalLink title="Terms of Service" /> and{" "}
      <LegalLink title="Privacy Policy" />
    </Text>
  );
}

const styles = createStyles(({ fontFamily }) => ({
  note: text({ width: "55%", fontSize: 12, lineHeight: 16, textAlign: "center", color: "#C4C4C4" }),
  link: text({ fontFamily: fontFamily.bold, color: "#4EA1FF" }),
}));
