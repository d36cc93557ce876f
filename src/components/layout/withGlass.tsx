import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";

/** The component in the middle of a box as high as its parent. */
export function withGlass<Props extends object>(Content: ComponentType<Props>) {
  return function Centred(props: Props) {
    return (
      <View style={styles.box}>
        <Content {...props} />
      </View>
    );
  };
}

const styles = StyleSheet.create({ box: { height: "100%", alignItems: "center", justifyContent: "center" } });
