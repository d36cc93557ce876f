import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { PageFrame } from "./PageFrame";

/** A web page that fills its parent. A spinner turns while it loads, and while there is no address yet. */
export function EmbeddedPage({ address, title }: { address?: string; title: string }) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.page}>
      {address ? <PageFrame {...{ address, title }} onLoadingChange={setIsLoading} /> : null}
      {isLoading && <ActivityIndicator accessibilityLabel="Loading" style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  spinner: { position: "absolute", top: 40, alignSelf: "center" },
});
