// The feature's screens share most of their code, so they load as one.
export { NewVirtualStagingPromoScreen } from "./NewVirtualStagingPromoScreen";
export { NewVirtualStagingScreen } from "./NewVirtualStagingScreen";
