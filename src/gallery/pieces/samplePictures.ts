/** A room of the local backend as it was, and made over: the same camera, so that they match. */
export const before = "scene_living_room_original";
export const after = "scene_living_room_style_japandi";
/** Width by height. */
export const shape = 4 / 3;
