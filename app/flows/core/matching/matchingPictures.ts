/**
 * Bundled pictures for the ways to find a teammate; `require` gives each as a number.
 */
export const matchingPictures = {
  options: require("../../../../assets/img/matchingOptions.png") as number,
  allGames: require("../../../../assets/img/matchingAllGames.png") as number,
  specificGame: require("../../../../assets/img/matchingSpecificGame.png") as number,
};
