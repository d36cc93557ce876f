// The app's vector animations by name. Each document is loaded when a screen first asks for it:
// an import would read all of them at start.
import type { AnimationDocument } from "./types";

export const Animations = {
  get AiLoading(): AnimationDocument {
    return require("./documents/AiLoading.json");
  },
  get AnimationDots(): AnimationDocument {
    return require("./documents/AnimationDots.json");
  },
  get AnimationsDots2(): AnimationDocument {
    return require("./documents/AnimationsDots2.json");
  },
  get ArrowDown(): AnimationDocument {
    return require("./documents/ArrowDown.json");
  },
  get ArrowLeft(): AnimationDocument {
    return require("./documents/ArrowLeft.json");
  },
  get ArrowsUp(): AnimationDocument {
    return require("./documents/ArrowsUp.json");
  },
  get ArrowsUpDark(): AnimationDocument {
    return require("./documents/ArrowsUpDark.json");
  },
  get Background(): AnimationDocument {
    return require("./documents/Background.json");
  },
  get BlackSpinner(): AnimationDocument {
    return require("./documents/BlackSpinner.json");
  },
  get BoxLoading(): AnimationDocument {
    return require("./documents/BoxLoading.json");
  },
  get CenterBubble(): AnimationDocument {
    return require("./documents/CenterBubble.json");
  },
  get ChipLoading(): AnimationDocument {
    return require("./documents/ChipLoading.json");
  },
  get CoinsEarned(): AnimationDocument {
    return require("./documents/CoinsEarned.json");
  },
  get FingerBrush(): AnimationDocument {
    return require("./documents/FingerBrush.json");
  },
  get FullScan(): AnimationDocument {
    return require("./documents/FullScan.json");
  },
  get Giftbox(): AnimationDocument {
    return require("./documents/Giftbox.json");
  },
  get GridImageLoading(): AnimationDocument {
    return require("./documents/GridImageLoading.json");
  },
  get HandMark(): AnimationDocument {
    return require("./documents/HandMark.json");
  },
  get HandMarkWhite(): AnimationDocument {
    return require("./documents/HandMarkWhite.json");
  },
  get Help(): AnimationDocument {
    return require("./documents/Help.json");
  },
  get ImagePlaceHolderAnimation(): AnimationDocument {
    return require("./documents/ImagePlaceHolderAnimation.json");
  },
  get LinesCircling(): AnimationDocument {
    return require("./documents/LinesCircling.json");
  },
  get MobileDotsAnimation(): AnimationDocument {
    return require("./documents/MobileDotsAnimation.json");
  },
  get NextIcon(): AnimationDocument {
    return require("./documents/NextIcon.json");
  },
  get PaintLoading(): AnimationDocument {
    return require("./documents/PaintLoading.json");
  },
  get PaintTap(): AnimationDocument {
    return require("./documents/PaintTap.json");
  },
  get Palette(): AnimationDocument {
    return require("./documents/Palette.json");
  },
  get PencilLoading(): AnimationDocument {
    return require("./documents/PencilLoading.json");
  },
  get Pinch(): AnimationDocument {
    return require("./documents/Pinch.json");
  },
  get PulseLoading(): AnimationDocument {
    return require("./documents/PulseLoading.json");
  },
  get SmallSpinner(): AnimationDocument {
    return require("./documents/SmallSpinner.json");
  },
  get Spinner(): AnimationDocument {
    return require("./documents/Spinner.json");
  },
  get SpinnerBlack(): AnimationDocument {
    return require("./documents/SpinnerBlack.json");
  },
  get SwipeLeft(): AnimationDocument {
    return require("./documents/SwipeLeft.json");
  },
  get SwipeLeft2(): AnimationDocument {
    return require("./documents/SwipeLeft2.json");
  },
};

export type AnimationName = keyof typeof Animations;
