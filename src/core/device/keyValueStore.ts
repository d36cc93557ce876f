// Texts that this device keeps across launches.
import AsyncStorage from "@react-native-async-storage/async-storage";

export const keyValueStore = {
  /** Null when nothing is stored. */
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, text: string) => AsyncStorage.setItem(key, text),
  remove: (key: string) => AsyncStorage.removeItem(key),
};

export async function clearKeyValueStore(spared: RegExp) {
  const keys = await AsyncStorage.getAllKeys();
  await AsyncStorage.multiRemove(keys.filter((key) => !spared.test(key)));
}
