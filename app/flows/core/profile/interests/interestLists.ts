/**
 * All interests. An id follows from the place in its list, and profiles store these ids: never remove an entry, and
 * put new ones into a list of their own, with a free `firstId`.
 */
import type { InterestCategory } from "@/referenceData/enums.generated";
import titles from "./titles.generated.json";

/** An entry may continue on the next line. */
const list = (texts: string): string[] => texts.trim().replace(/\s+/g, " ").split("; ");

const activities = list(`
  3D Modeling; Acting; Animals; Animation; Anime; Archery; Art; Astrology; Astronomy; Badminton; Baking;
  Ballet; Baseball; Basketball; Blogging; Board Games; Bowling; Boxing; Calligraphy; Camping; Canoeing;
  Card Games; Cheerleading; Chess; Climbing; Coding; Collecting; Comedy; Comics; Cooking; Cosplay; Crafts;
  Cricket; Crocheting; Crossword Puzzles; Cycling; Dancing; Dark Humor; Debating; Design; Digital Art;
  Diving; DIY; DJing; Drawing; Drones; Drumming; Electronics; Escape Rooms; Fashion; Fencing; Field
  Hockey; Figure Skating; Filmmaking; Fishing; Football; Futsal; Gaming; Gardening; Genealogy; Geocaching;
  Golf; Graffiti; Graphic Design; Guitar; Gymnastics; Hair Styling; Handball; Hiking; History; Horse
  Riding; Ice Hockey; Ice Skating; Improv; Interior Design; Jewelry Making; Jogging; Journaling; Judo;
  Juggling; Karaoke; Karate; Karting; Kayaking; Kite Flying; Knitting; Languages; Magic Tricks; Makeup;
  Manga; Martial Arts; Math; Meditation; Memes; Model Building; Motorcycles; Mountain Biking; Movies;
  Museums; Nail Art; Nature; Origami; Painting; Parkour; Photography; Piano; Pilates; Plants; Podcasts;
  Poetry; Pottery; Programming; Puzzles; Reading; Robotics; Role-Playing Games; Roller Skating; Rowing;
  Rugby; Running; Sailing; Science; Scrapbooking; Sculpting; Sewing; Shopping; Singing; Skateboarding;
  Skiing; Snowboarding; Soccer; Songwriting; Stargazing; Streaming; Surfing; Swimming; Table Tennis;
  Taekwondo; Tennis; Theater; Thrifting; Traveling; Video Editing; Volleyball; Volunteering; Writing; Yoga
`);

/** The blank at the end of three texts belongs to them: they are translated under these keys. */
const foods = list(`
  Almonds; Apple Pie; Apples; Apricots; Avocado; Avocado Toast; Bacon; Bagels; Bananas; Barbecue; Bean
  Salad; Beef Stew; Bell Peppers; Blackberries; Blueberries; Bread; Broccoli; Brownies; Bubble
  Tea; Hamburger ; Burritos; Butter; Cake; Candy; Caramel; Carrots; Cashews; Cereal; Cheese; Cheesecake;
  Cherries; Chicken Nuggets; Chicken Soup; Chicken Wings; Chili; Chips; Chocolate; Chocolate Chip Cookies;
  Cinnamon Rolls; Coconut; Coffee; Cookies; Corn on the Cob; Cotton Candy; Crab; Cucumber; Cupcakes;
  Curry; Dark Chocolate; Donuts; Eggs; Energy Drinks; Figs; Fish and Chips; French Fries; French Toast;
  Fried Chicken; Fried Rice; Frozen Yogurt; Fruit Salad; Garlic; Gingerbread; Grapes; Green Tea; Grilled
  Cheese; Gummy Bears; Ham; Hazelnuts; Honey; Hot Chocolate; Hot Dogs; Ice Cream; Iced Tea; Instant
  Noodles; Jam; Kebab; Kiwi; Lasagna; Lemonade; Lentil Soup; Lobster; Lollipops; Mac and Cheese; Mangoes;
  Marshmallows; Mashed Potatoes; Meatballs; Milk; Milkshakes; Muffins; Mushrooms; Nachos; Asian Noodles ; Olives;
  Omelettes; Onion Rings; Oranges; Oysters; Pancakes; Pasta; Peaches; Peanut Butter; Pears; Pickles;
  Pineapple; Popcorn; Potato Salad; Pretzels; Pudding; Pumpkin Pie; Raspberries; Rice; Salad; Salmon;
  Sandwiches; Sausages; Seafood; Shrimp; Smoothies; Soup; Spicy Food; Steak; Strawberries; Street Food;
  Sweet Potatoes; Tea; Toast; Tomatoes; Tuna ; Vegan Food; Waffles; Watermelon
`);

const celebrities = list(`
  Ada Lovelace; Adam Sandler; Albert Einstein; Alex Morgan; Amelia Earhart; Angelina Jolie; Anne Hathaway;
  Audrey Hepburn; Babe Ruth; Benedict Cumberbatch; Billie Jean King; Brad
  Pitt; Bruce Lee; Cate Blanchett; Charles Darwin; Charlie Chaplin; Chris Evans; Chris Hemsworth; Cillian
  Murphy; Cristiano Ronaldo; Daniel Radcliffe; David Attenborough; David Beckham; Denzel Washington; Diego
  Maradona; Dwayne Johnson; Eliud Kipchoge; Emma Stone; Emma Watson; Erling Haaland; Florence Pugh; Frida
  Kahlo; Galileo Galilei; Gal Gadot; George Clooney; Greta Gerwig; Hayao Miyazaki; Hugh Jackman; Idris
  Elba; Isaac Newton; J. R. R. Tolkien; Jackie Chan; Jane Austen; Jane Goodall; Jennifer Lawrence; Jenna
  Ortega; Jim Carrey; Johan Cruyff; Julia Roberts; Keanu Reeves; Kobe Bryant; Kylian Mbappé; LeBron James;
  Leonardo da Vinci; Leonardo DiCaprio; Lewis Hamilton; Lionel Messi; Luka Modrić; Magnus
  Carlsen; Margot Robbie; Marie Curie; Marilyn Monroe; Mark Hamill; Martin Luther King Jr.; Max
  Verstappen; Maya Angelou; Megan Rapinoe; Meryl Streep; Michael Jordan; Michael Phelps; Millie Bobby
  Brown; Morgan Freeman; Muhammad Ali; Naomi Osaka; Natalie Portman; Neil Armstrong; Nelson Mandela;
  Neymar; Nikola Tesla; Novak Djokovic; Oprah Winfrey; Pablo Picasso; Pedro Pascal; Pelé; Penélope Cruz;
  Priyanka Chopra; Rafael Nadal; Robert Downey Jr.; Robin Williams; Roger Federer; Rosa Parks; Rowan
  Atkinson; Ryan Gosling; Ryan Reynolds; Salvador Dalí; Samuel L. Jackson; Scarlett Johansson; Serena
  Williams; Shah Rukh Khan; Simone Biles; Stan Lee; Stephen Curry; Stephen Hawking;
  Steven Spielberg; Tiger Woods; Timothée Chalamet; Tom Cruise; Tom Hanks; Tom Holland; Usain Bolt;
  Vincent van Gogh; Viola Davis; Walt Disney; Will Smith; William Shakespeare; Zendaya;
  Zinedine Zidane
`);

const movies = list(`
  Avatar; Avengers: Endgame; Barbie; Black Panther; Coco; Crouching Tiger, Hidden Dragon; Despicable Me;
  Dune; E.T. the Extra-Terrestrial; Encanto; Finding Nemo; Frozen; Get Out; Ghostbusters; Grease;
  Guardians of the Galaxy; Harry Potter; Home Alone; How to Train Your Dragon; Howl's Moving Castle;
  Inside Out; Interstellar; Iron Man; James Bond; Joker; Knives Out; Kung Fu Panda; La La Land; Little
  Women; Mamma Mia!; Mean Girls; Men in Black; Moana; Monsters, Inc.; Mulan; My Neighbor Totoro;
  Oppenheimer; Paddington; Parasite; Pirates of the Caribbean; Pride & Prejudice; RRR; Ratatouille; Shrek;
  Spider-Man; Spider-Man: Into the Spider-Verse; The Breakfast Club; The Devil Wears Prada; The Hunger
  Games; The Incredibles; The Little Mermaid; The Notebook; The Princess Bride; The Social Network;
  Titanic; Top Gun; Toy Story; Twilight; Wonder Woman; Your Name.
`);

const games = list(`
  Age of Empires; Among Us; Animal Crossing; Apex Legends; Asphalt; Assassin's Creed; Backgammon; Baldur's
  Gate; Battlefield; BioShock; Bloodborne; Borderlands; Brawl Stars; Bubble Bobble; Call of Duty; Candy
  Crush Saga; Catan; Celeste; Checkers; Civilization; Clash of Clans; Clash Royale; Command & Conquer;
  Counter-Strike; Crash Bandicoot; Cuphead; Cyberpunk 2077; Dark Souls; Destiny; Diablo; Disco Elysium;
  Donkey Kong; Doom; Dota 2; Dungeons & Dragons; EA Sports FC; Elden Ring; Fall Guys; Fallout; Far Cry;
  Final Fantasy; Fire Emblem; Forza Horizon; Fortnite; Free Fire; Genshin Impact; God of War; Gran
  Turismo; Grand Theft Auto; Guitar Hero; Hades; Half-Life; Halo; Hearthstone; Hitman; Hollow Knight;
  Horizon Zero Dawn; It Takes Two; Just Dance; Kirby; Last Day on Earth; League of Legends; LEGO Star
  Wars; Limbo; LittleBigPlanet; Mario Kart; Mass Effect; Metal Gear Solid; Metroid; Minecraft; Monopoly;
  Monster Hunter; Mortal Kombat; Myst; NBA 2K; Need for Speed; Nintendogs; No Man's Sky; Ori and the Blind
  Forest; Overcooked; Overwatch; Pac-Man; Persona; Plants vs. Zombies; Pokémon; Pokémon GO; Pong; Portal;
  PUBG; Ratchet & Clank; Red Dead Redemption; Resident Evil; Risk; Roblox; Rocket League; Scrabble;
  Sekiro; Silent Hill; Skyrim; Solitaire; Sonic the Hedgehog; Space Invaders; Splatoon; StarCraft; Stardew
  Valley; Street Fighter; Subnautica; Sudoku; Super Mario; Super Smash Bros.; Tekken; Terraria; Tetris;
  The Last of Us; The Legend of Zelda; The Sims; The Witcher; Tomb Raider; Tony Hawk's Pro Skater;
  Uncharted; Uno; Undertale; Valorant; Wii Sports; World of Warcraft; Worms; XCOM
`);

const tvShows = list(`
  13 Reasons Why; 24; Abbott Elementary; Adventure Time; Alice in Borderland; American Horror Story;
  Arcane; Arrested Development; Attack on Titan; Avatar: The Last Airbender; Band of Brothers; Battlestar
  Galactica; Better Call Saul; Big Little Lies; Black Mirror; Bluey; BoJack Horseman; Breaking Bad;
  Bridgerton; Brooklyn Nine-Nine; Buffy the Vampire Slayer; Chernobyl; Cobra Kai; Community; Criminal
  Minds; Dark; Death Note; Demon Slayer; Derry Girls; Desperate Housewives; Dexter; Doctor Who; Downton
  Abbey; Dragon Ball; Emily in Paris; Euphoria; Family Guy; Fargo; Fawlty Towers; Firefly; Fleabag;
  Frasier; Friends; Fullmetal Alchemist; Futurama; Game of Thrones; Gilmore Girls; Glee; Gossip Girl;
  Gravity Falls; Grey's Anatomy; Heartstopper; House; House of the Dragon; How I Met Your Mother; Hunter x
  Hunter; Jujutsu Kaisen; Killing Eve; Loki; Lost; Lucifer; Lupin; Mad Men; MasterChef; Modern Family;
  Money Heist; Monty Python's Flying Circus; Mr. Bean; Mr. Robot; My Hero Academia; Narcos; Naruto; New
  Girl; One Piece; One Tree Hill; Only Murders in the Building; Orange Is the New Black; Outlander; Ozark;
  Parks and Recreation; Peaky Blinders; Phineas and Ferb; Planet Earth; Prison Break; Queer Eye; Rick and
  Morty; Riverdale; Sailor Moon; Scooby-Doo; Scrubs; Seinfeld; Severance; Sex Education; Sherlock; Shōgun;
  South Park; SpongeBob SquarePants; Squid Game; Star Trek; Stranger Things; Succession; Suits;
  Supernatural; Ted Lasso; The Bear; The Big Bang Theory; The Boys; The Crown; The Good Place; The Great
  British Bake Off; The Handmaid's Tale; The Mandalorian; The Office; The Queen's Gambit; The Simpsons;
  The Sopranos; The Vampire Diaries; The Voice; The Walking Dead; The White Lotus; The Wire; The X-Files;
  Top Gear; Twin Peaks; Vikings; Wednesday; Westworld; WandaVision; Young Sheldon
`);

type Shelf = { category: InterestCategory; firstId: number; texts: string[]; isTranslated?: true };

export const interestShelves: readonly Shelf[] = [
  { category: "ACTIVITIES", firstId: 1, texts: activities, isTranslated: true },
  { category: "FOOD", firstId: 148, texts: foods, isTranslated: true },
  { category: "FOOD", firstId: 280, texts: ["Acarajé", "Açaí Na Tigela", ...titles.dishes] },
  { category: "CELEBRITIES", firstId: 542, texts: celebrities },
  { category: "MOVIES", firstId: 659, texts: [...movies, ...titles.movies] },
  { category: "MUSIC", firstId: 5000, texts: titles.artists },
  { category: "GAMES", firstId: 8000, texts: games },
  { category: "TV_SHOWS", firstId: 9000, texts: tvShows },
];

/** High scores come first in their category; only their order counts. All other interests have the score 0. */
export const popularity: ReadonlyMap<string, number> = new Map(
  list(`
    8314 Gaming; 6920 Soccer; 6150 Basketball; 5610 Dancing; 5180 Singing; 4790 Drawing; 4420 Anime; 4060 Swimming;
    3740 Photography; 3510 Cooking; 3230 Reading; 2980 Traveling; 2757 Board Games; 2530 Memes; 2290 Movies;
    2053 3D Modeling;
    1940 Pizza; 1720 Sushi; 1530 Ice Cream; 1360 Hamburger ; 1180 Chocolate; 970 Tacos al pastor; 810 Pasta;
    640 Ramen; 470 Pancakes; 310 Apple Pie; 31 Acarajé;
    1450 Lionel Messi; 1310 Zendaya; 1190 Tom Holland; 1080 Cristiano Ronaldo; 940 Keanu Reeves; 820 Margot Robbie;
    690 Serena Williams; 560 LeBron James;
    1270 Spider-Man; 1150 Harry Potter; 1030 Frozen; 910 Shrek; 780 The Lion King; 660 Star Wars; 520 Inside Out;
    1860 Taylor Swift; 1690 BTS; 1540 Billie Eilish; 1410 Bad Bunny; 1290 Olivia Rodrigo; 1170 Drake; 1060 Dua Lipa;
    950 The Weeknd; 840 Bruno Mars; 730 BLACKPINK; 610 Ariana Grande; 490 Rihanna;
    2360 Minecraft; 2140 Roblox; 1870 Fortnite; 1620 Mario Kart; 1390 Pokémon; 1120 The Sims; 860 Uno;
    1780 Stranger Things; 1570 Friends; 1380 The Simpsons; 1210 Wednesday; 1050 One Piece;
    890 SpongeBob SquarePants; 740 Squid Game; 580 The Office
  `).map((entry) => [entry.replace(/^\d+ /, ""), Number.parseInt(entry, 10)]),
);
