import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { PostTexts } from "@/core/api/feedbackTypes";
import { parseUtc } from "@/core/utils/parseUtc";
import { storedImageId } from "@/core/utils/imageUrl";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { fieldStyles } from "../shared/fieldStyles";
import { CategoryPill, Pill, StatusPill } from "../shared/Pill";
import { useCategories } from "../shared/useCategories";
import { getUserIdentifier } from "../shared/userLabels";
import { VoteBox } from "../shared/VoteBox";
import { getWatcherIndicatorColor } from "../shared/watcherLabels";
import type { VotedPost } from "../shared/votes";
import { Block, ThinLine } from "./Block";
import { EditButtons, useInlineEdit } from "./InlineEdit";

type FeatureRequestCardProps = {
  featureRequest: VotedPost;
  isAdmin: boolean;
  isOwner: boolean;
  onVote: () => void;
  onImagePress: (url: string) => void;
  onEdit: (texts: PostTexts) => Promise<boolean>;
  onReload: (onLoaded: () => void) => Promise<unknown>;
  isWatching: boolean;
  watcherCount: number;
};

export function FeatureRequestCard({ featureRequest: post, isAdmin, ...props }: FeatureRequestCardProps) {
  const { title, description, category, tags, screenshots } = post;
  const edit = useInlineEdit({ title, description }, props.onReload, props.onEdit);
  const kind = useCategories().getCategoryLabel(category[0] ?? "") || "Post";
  const updated = parseUtc(post.updated_at);

  return (
    <Block>
      <Row wrap gap={6}>
        <StatusPill status={post.status} />
        {props.isWatching && <WatchingPill count={props.watcherCount} />}
        {category.map((value, index) => (
          <CategoryPill key={index} category={value} />
        ))}
      </Row>

      <Row gap={12} align="flex-start">
        {edit.draft ? (
          <View style={styles.texts}>
            <TextInput
              accessibilityLabel="Title"
              value={edit.draft.title}
              onChangeText={(typed) => edit.change("title", typed)}
              style={fieldStyles.field}
            />
            <TextInput
              multiline
              accessibilityLabel="Description"
              value={edit.draft.description}
              onChangeText={(typed) => edit.change("description", typed)}
              style={[fieldStyles.field, fieldStyles.tall]}
            />
            <EditButtons edit={edit} />
          </View>
        ) : (
          <View style={styles.texts}>
            <Text role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
            <Text selectable style={styles.description}>
              {description}
            </Text>
          </View>
        )}
        <VoteBox count={post.vote_count} voted={post.voted} onVote={props.onVote} />
      </Row>

      {tags.length > 0 && (
        <Row wrap gap={6}>
          <Text style={styles.heading}>Tags:</Text>
          {tags.map((tag, index) => (
            <Pill key={index} label={tag} />
          ))}
        </Row>
      )}
      {screenshots.length > 0 && <Screenshots urls={screenshots} onPress={props.onImagePress} />}

      <ThinLine />
      <Row wrap gap={8} justify="space-between">
        <Text style={styles.note}>{updated && `Last updated ${updated.toLocaleDateString()}`}</Text>
        {(isAdmin || props.isOwner) && !edit.draft && (
          <Button
            label={`Edit ${kind}`}
            icon="pencil"
            size="sm"
            variant="neutral"
            loading={edit.isBusy}
            onPress={edit.start}
          />
        )}
      </Row>
      {isAdmin && (
        <Text numberOfLines={1} style={styles.note}>
          {getUserIdentifier(post.user_email, true)}
        </Text>
      )}
    </Block>
  );
}

function WatchingPill({ count }: { count: number }) {
  const color = getWatcherIndicatorColor(true);
  return (
    <Pill
      label={count > 0 ? `WATCHING (${count})` : "WATCHING"}
      color={color}
      icon={<Icon name="eye" size={12} color={color.color} />}
    />
  );
}

function Screenshots({ urls, onPress }: { urls: string[]; onPress: (url: string) => void }) {
  return (
    <View style={styles.gaps}>
      <Text style={styles.heading}>Screenshots</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.gaps}>
        {urls.map((url, index) => (
          <Press key={index} accessibilityLabel={`Screenshot ${index + 1}`} onPress={() => onPress(url)}>
            <Picture source={storedImageId(url)} size="mid" alt="" style={styles.screenshot} />
          </Press>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius, textVariants, fontFamily }) => ({
  texts: view({ flex: 1, gap: spacing.sm }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.bold }),
  description: text({ fontSize: 15, lineHeight: 22, color: colors.gray[700] }),
  heading: text({ ...textVariants.sm, fontFamily: fontFamily.semibold }),
  gaps: view({ gap: spacing.sm }),
  screenshot: image({ width: 150, height: 120, borderRadius: borderRadius.lg }),
  note: text({ ...textVariants.xs, color: colors.textSecondary }),
}));
