/*
 * Shows a card that explains the request for contacts and offers to refuse or to go on. The card
 * is visible as soon as it is mounted, and both buttons hide it, as does a close request from the
 * card itself. Only the grant button also calls onGrant; asking the system is left to the caller.
 */
import { useState } from "react";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { DimmedCard } from "@/components/overlays/modals/DimmedCard";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/** Says why the contacts are wanted before the system asks. Either button ends it for this visit. */
export function Permission({ onGrant }: { onGrant: () => void }) {
  // Nothing here sets this back to true, so a dismissed card stays away until the component is
  // mounted anew.
  const [visible, setVisible] = useState(true);
  const hide = () => setVisible(false);

  // Hides the card before calling onGrant, so that it is already on its way out when the caller
  // asks the system.
  function grant() {
    hide();
    onGrant();
  }

  return (
    <DimmedCard visible={visible} onRequestClose={hide} style={styles.card}>
      <Text role="heading" aria-level={2} style={styles.title}>
        Access Your Contacts
      </Text>
      <Text style={styles.words}>
        To enhance your experience, we need access to your contacts. This allows you to easily connect and
        share with your friends. We respect your privacy and will only use this information to help you stay
        connected. Please grant permission to continue.
      </Text>
      <Row gap={12}>
        <IconButton icon="x" label="Not now" tone="soft" size={48} iconSize={22} onPress={hide} />
        <Button label="Grant Permission" variant="dark" onPress={grant} style={styles.grant} />
      </Row>
    </DimmedCard>
  );
}

const styles = createStyles(({ colors, fontFamily, textVariants }) => ({
  card: view({ width: "86%" }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.bold, textAlign: "center" }),
  words: text({ ...textVariants.sm, color: colors.gray[600], textAlign: "center" }),
  grant: view({ flex: 1, borderRadius: 24 }),
}));
