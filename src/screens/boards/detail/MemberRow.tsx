import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { BoardMember, BoardRole } from "@/core/api/boardTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { Badge, MemberBadges } from "../components/MemberBadges";
import { openCollaborators } from "../sharing/openCollaborators";

const SIZE = 36;

/** Who shares the board, and what the user may do on it. */
export function MemberRow({ members, role }: { members: BoardMember[]; role?: BoardRole }) {
  const isOwner = role === "owner";
  const plus = isOwner && <Badge size={SIZE} icon="plus" isDark />;
  const notice = role === "viewer" ? "You have view only access" : "You have save access";
  return (
    <Press
      accessibilityLabel={isOwner ? "Add collaborators" : notice}
      onPress={openCollaborators}
      style={styles.row}
    >
      {members.length > 1 ? (
        <MemberBadges members={members} size={SIZE}>
          {plus}
        </MemberBadges>
      ) : (
        isOwner && (
          <>
            <Text style={styles.words}>Add collaborators</Text>
            {plus}
          </>
        )
      )}
      {!isOwner && (
        <>
          <View style={styles.divider} />
          <Text style={styles.words}>{notice}</Text>
        </>
      )}
    </Press>
  );
}

const styles = createStyles(({ spacing, colors, fontFamily }) => ({
  row: view({
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    alignSelf: "center",
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.base,
  }),
  divider: view({ width: 1, height: 20, backgroundColor: colors.gray[300] }),
  words: text({ fontSize: 13, fontFamily: fontFamily.medium, color: colors.gray[600] }),
}));
