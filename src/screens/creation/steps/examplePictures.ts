// The pictures that the steps show, by their ids on the image host.
const numbered = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${name}${index + 1}.jpg`);

export const examplePictures = {
  renovateMode: numbered("renovateMode", 3),
  stageMode: numbered("stageMode", 3),
  sketchMode: numbered("sketchMode", 3),
  createMode: "createMode.png",
  goodPhotos: numbered("goodPhoto", 4),
  goodRenovations: numbered("goodRenovation", 5),
  artifacts: numbered("artifacts", 5),
};
