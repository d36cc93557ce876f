// A worklet carries its own source as text, for a phone's UI thread. A browser has no use for it. The plugin writes into
// its options, so it gets new ones each time: Jest would take old ones that changed for another configuration.
const workletsForWeb = () => ({ plugins: [["react-native-worklets/plugin", { omitNativeOnlyData: true }]] });

module.exports = (api) => ({
  // Presets run from last to first: worklets are made of what the React Compiler leaves.
  presets: api.caller((caller) => caller?.platform === "web")
    ? [workletsForWeb, ["babel-preset-expo", { reanimated: false }]]
    : ["babel-preset-expo"],
});
