/** The texts and icons for the card at the end of a round. */
import { nativeAssets } from "@/components/images/nativeAssets";
import { localizeNumber } from "@/translation/numbers";
import { msg, skipTr, staticTr, t } from "@/translation/tr";

const icons = {
  door: nativeAssets.artGameEndedIconDoor,
  error: nativeAssets.artGameEndedIconError,
  loss: nativeAssets.artGameEndedIconLoss,
  skull: nativeAssets.artGameEndedIconSkull,
  win: nativeAssets.artGameEndedIconWin,
  tie: nativeAssets.artGameEndedIconTie,
  team: nativeAssets.artGameEndedIconTeam,
};

type Names = { firstPlayerNames: string; lastPlayerName: string };

const copy = {
  gameOver: () => staticTr(t("Game Over!")),
  playerLeft: () => staticTr(t("A player left and this game does not support players leaving.")),
  minPlayers: () => staticTr(t("A player left and there are too few players.")),
  error: () => staticTr(t("The game had an unexpected error.")),
  noOptions: () => staticTr(t("Time for a rematch or to try another game? 🥳")),
  youWon: () => staticTr(t("You won!")),
  youLost: () => staticTr(t("You lost!")),
  youTied: () => staticTr(t("You tied!")),
  playerWon: (playerName: string) => staticTr(t("{playerName} won!", { playerName })),
  playerLost: (playerName: string) => staticTr(t("{playerName} lost!", { playerName })),
  playersWon: (names: Names) => staticTr(t("{firstPlayerNames} and {lastPlayerName} won!", names)),
  playersLost: (names: Names) => staticTr(t("{firstPlayerNames} and {lastPlayerName} lost!", names)),
  playersTied: (names: Names) => staticTr(t("{firstPlayerNames} and {lastPlayerName} tied!", names)),
  teamHeader: () => staticTr(t("Team Score")),
  teamHeaderMinimized: (score: number) =>
    staticTr(t("Team Score: {0}!", { 0: localizeNumber(String(score)) })),
  teamLabel: () => staticTr(t("Well played, as a true team!")),
  teamScore: (score: number) => skipTr(`${localizeNumber(String(score))}!`),
};

/** Message ids. One of each list is picked at random. */
const funText = {
  winner: [
    msg("🎉 Nice work. You did it!"),
    msg("It's official, you're a master gamer 🤗"),
    msg("👾 All that tapping on the screen paid off!"),
    msg("Hurrah! 🥳 Time for a victory lap!"),
    msg("Great work 🙌 Take a bow!"),
    msg("⭐ Gold star for you!"),
    msg("🔥 Your gaming skills are next-level."),
    msg("Did you just level up?!👌"),
    msg("Mission accomplished! 😎"),
    msg("⚔️ Victory is yours!"),
    msg("You'll be a legend in no time! 👑"),
    msg("You crushed it! 💪"),
    msg("You deserve a medal for that performance 🏅"),
    msg("You're on fire! 🔥 Keep it up!"),
    msg("Outstanding job, champ! 🏆"),
    msg("You're the MVP! 🏅"),
    msg("That was a flawless victory! 👊"),
    msg("Epic win! 🚀"),
    msg("You're unbeatable! 🙌"),
    msg("Bravo! 👏 That was a job well done."),
  ],
  loser: [
    msg("Don't worry, everyone has off days 🌧️"),
    msg("Your win is just around the corner, I can feel it ✨"),
    msg("Try again and show them who's boss! 😎"),
    msg("Don't worry, that was just the warmup🏋️"),
    msg("⚔️ Better luck next time."),
    msg("🧹 Time to dust yourself off and try again."),
    msg("⚔️ Don't give up, you can do it!"),
    msg("Time for your epic comeback! ⚔️"),
    msg("Keep going! 👊"),
    msg("💪 You've got this!"),
    msg("Believe in yourself! 🌟"),
    msg("Keep pushing! 💥"),
    msg("You'll get 'em next time! 🎯"),
    msg("Chin up! 👀 There's always next time."),
    msg("🎯 You'll hit the bullseye next time."),
    msg("👊 Keep it up, you'll get there."),
    msg("You win some, you lose some 🎮"),
  ],
  spectator: [
    msg("I wonder if they will share some of their magic potion 🧃"),
    msg("I hope you were taking notes ✏️"),
    msg("Now, that's how it's done! 💥"),
    msg("🤩 Wow, what a game!"),
    msg("That was a battle for the ages ⚔️"),
    msg("The competition was fierce! 🤺"),
    msg("⚔️Epic battle!"),
    msg("You were on the edge of your seat, right? 🪑"),
    msg("How awesome was that? 😎"),
    msg("This is the kind of game that goes down in history! 📜"),
    msg("It was a nail-biting finish! 💅"),
    msg("That was a game-changer! 🚀"),
    msg("That was a masterclass performance! 👌"),
    msg("This is what true champions are made of! 🏆"),
    msg("What a show for us! 🎭"),
    msg("A well-deserved victory! 🏅"),
  ],
};

export const content = { icons, copy: { ...copy, funText } };

export type ContentParts = typeof content;
