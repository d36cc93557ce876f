// The user's chats with the assistant, as the server sums them up.
import { type RouteProp, useFocusEffect, useNavigation, useRoute } from "@react-navigation/native";
import { FlashList } from "@shopify/flash-list";
import { useCallback, useEffect } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GlassButton } from "@/components/buttons/GlassButton";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { NotLoaded } from "@/components/states/NotLoaded";
import { goBack, navigate } from "@/core/navigation";
import { type RouteParams, routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { newUUID } from "@/core/utils/newUUID";
import { setChatId } from "@/store/designerGpt/designerGptSlice";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { AppDispatch } from "@/store/rootState";
import { getChats } from "@/store/session/accountThunks";
import { selectChats, selectHasFailed } from "@/store/session/sessionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { ChatRow } from "./ChatRow";
import { NoChats } from "./NoChats";

/**
 * The id goes into the store first, so that the chat screen finds its chat already chosen when it
 * opens. New and existing chats both take this way.
 */
function openChat(dispatch: AppDispatch, chatId: string) {
  dispatch(setChatId(chatId));
  navigate(routes.designerGptChatScreen);
}

/**
 * To start a chat is no more than to pick a fresh id on the device; no request is made here to
 * create it.
 */
function openNewChat(dispatch: AppDispatch) {
  trackEvent("copilot_new_chat");
  openChat(dispatch, newUUID());
}

/**
 * What is shown depends on the chats and on the last request together. Chats that are still
 * undefined give the list with its loader, an empty list without a failure gives the welcome page,
 * and a failure with nothing to show gives the retry. A failure while chats are present leaves
 * them in view, because the list's empty component is not drawn then.
 */
export function DesignerGptScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const createNewChat = useRoute<RouteProp<RouteParams, "DesignerGptScreen">>().params?.createNewChat;
  const chats = useAppSelector(selectChats);
  const hasFailed = useAppSelector(selectHasFailed(getChats));
  const { bottom } = useSafeAreaInsets();

  // The screen stays mounted beneath the chat that it opens, so the summaries are fetched on each
  // focus and not just on mount. Without useCallback the effect would be new at every render and
  // would fetch again each time.
  useFocusEffect(useCallback(() => void dispatch(getChats()), [dispatch]));

  useEffect(() => {
    if (!createNewChat) return;
    // The parameter is used up before the chat opens. Left in place, it would still be true when
    // the next request to create a chat sets it to true, and the effect would see no change.
    // Clearing it runs the effect once more, and that run ends at the check above.
    navigation.setParams({ createNewChat: undefined } as never);
    openNewChat(dispatch);
  }, [createNewChat, dispatch, navigation]);

  // Chats not yet loaded have no length, and undefined is not 0, so they are not mistaken for an
  // empty list.
  if (chats?.length === 0 && !hasFailed)
    return <NoChats onStart={() => openNewChat(dispatch)} onBack={goBack} />;

  return (
    <Screen edges={["top"]}>
      <HeaderRow
        title="Your Chats"
        style={styles.header}
        left={
          <GlassButton accessibilityLabel="Back" onPress={goBack} style={styles.back}>
            <Icon name="chevron-left" size={22} />
          </GlassButton>
        }
      />
      <FlashList
        data={chats}
        keyExtractor={({ chat_id }) => chat_id}
        // A chat that moves to the top is to be seen there.
        maintainVisibleContentPosition={{ disabled: true }}
        ListEmptyComponent={
          hasFailed ? (
            <NotLoaded
              title="Your chats could not be loaded"
              advice="They are safe. Check your connection."
              onRetry={() => dispatch(getChats())}
            />
          ) : (
            <Loading containerStyle={styles.loading} />
          )
        }
        contentContainerStyle={{ paddingBottom: bottom + 16 }}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <ChatRow chat={item} onPress={() => openChat(dispatch, item.chat_id)} />
          </View>
        )}
      />
    </Screen>
  );
}

const styles = createStyles(({ spacing }) => ({
  header: view({ paddingHorizontal: spacing.lg }),
  back: view({ width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" }),
  loading: view({ padding: spacing.xl3 }),
  row: view({ paddingHorizontal: spacing.lg, paddingTop: spacing.sm }),
}));
