/** Two weeks between a baker and a maker of maps. A line of its own says how many hours nobody wrote. */
export const BREAD_CHAT = `
  mateo: You left your scarf at the bakery. It smells of rye now, you may not want it back
  ada: I want it back MORE
  mateo: It is on the hook beside the door
  ada: I will come by before eight
  mateo: Before eight there is a queue. Come at ten past nine, then there is only Ruth
  ada: What does Ruth buy?
  mateo: Nothing. She inspects
  (11)
  ada: Scarf is home. It has made friends with my coat
  mateo: 😄
  ada: Question from a professional to a professional: how do you know when a loaf is done?
  mateo: You knock on it and it sounds like somebody is not home
  ada: That is the best definition of anything that I have heard this year
  mateo: How do you know when a map is done?
  ada: It never is. Somebody builds a roundabout
  (19)
  mateo: [bread]
  mateo: Number 400 from the new oven. I have started to give them names
  ada: What is this one called?
  mateo: Four hundred
  ada: Poetic
  ada: I showed it to the office. Three people have left for lunch and it is half past ten
  mateo: Tell them that there are eleven left
  mateo: Nine
  mateo: What do you do at that office?!
  ada: We measure distances very precisely and then we run
  (22)
  ada: Would you look over something? I am drawing the bakery route for the walk, with everything that smells good within 300 metres of the path.
  ada: So far I have:
  ada: 1. you\\n2. the roastery behind the station\\n3. the lime trees on Mill Lane, in June only\\n4. the man who fries onions on Thursdays
  mateo: 5. the sawmill
  ada: Of course, the sawmill!
  mateo: And leave out the onions. He has moved to Fridays, and he does not want to be found
  ada: A map must be honest
  mateo: A map must also get its onions
  ada: Fine. I will draw a tree there
  (15)
  ada: [map]
  ada: First draft. North is where the coffee is
  mateo: That is south
  ada: On this map it is not
  mateo: I love it. Can I hang it behind the counter?
  ada: You can if you put it up straight
  mateo: No promises. The wall is from 1911
  ada: Then the map will be right and the wall will be wrong, as usual
  (30)
  mateo: Do you know anything about starters? Not the people, the jar
  ada: I know that I killed one in March
  mateo: We do not say killed. We say it moved on
  ada: It moved on with a lot of grey fur
  mateo: Ah
  mateo: I have put one aside for you. Here is what to read first, it is short: https://en.wikipedia.org/wiki/Sourdough
  ada: This is eleven pages
  mateo: For bread that is short
  ada: What do I feed it?
  mateo: The same amount of **flour** and **water**, every evening, at the same time. It does not matter which time. It matters that it is the same, because it starts to wait for you, and a jar that waits for somebody who does not come is a sad thing to see in a kitchen. If you travel, it goes into the fridge, and you tell it so.
  ada: I tell it so
  mateo: Out loud
  ada: Does it have a name?
  mateo: Her name is Conchita and she is older than me
  ada: I am honoured and a little afraid
  (9)
  ada: She has doubled!!
  ada: I put a rubber band around the jar like you said, and she is a whole thumb above it
  ada: I have drawn a curve
  mateo: Of course you have drawn a curve
  ada: There is a dip at four in the morning. Is that normal?
  mateo: You were awake at four in the morning?
  ada: Somebody had to be there for the dip
  mateo: You are going to be fine, both of you
  (26)
  mateo: Delivery problem. The van thinks that the school is in the lake
  ada: Which school?
  mateo: Sam's
  ada: Send me a picture of the screen
  mateo: [lake]
  mateo: That is not the screen, that is where I am
  ada: Oh no
  ada: Turn around, second left after the church, and do not believe the van again today
  mateo: Found it. 26 children have clapped
  ada: I have corrected the entry. In about a week all vans of this country will know where Sam works
  mateo: You can just DO that?
  ada: It is the only power I have, and I use it for buns
  (13)
  ada: My first loaf. Be honest
  ada: [tiles]
  mateo: That is a floor
  ada: Exactly
  mateo: Okay. Was the oven hot before it went in?
  ada: Define hot
  mateo: Did you say "ow" at any point?
  ada: No
  mateo: Then it was not hot
  ada: Writing this down: “say ow”
  (21)
  ada: OW
  mateo: 👏👏👏
  ada: It is round! It is brown! I knocked and nobody was home!
  mateo: Picture, now
  ada: There is no picture, there were guests
  mateo: That is the best review there is
  (17)
  mateo: The map hangs. Ruth says that it is crooked
  ada: Is it?
  mateo: The wall is. Ruth agrees, but she wants it in writing
  ada: She will get it with a scale and a legend
  mateo: Three people have asked whether they can buy one
  ada: They can have one for a loaf
  mateo: Then you are now richer than me
  ada: In bread, everybody is rich for about two days
  mateo: I will print that on the bags
  (5)
  mateo: Are you coming on Sunday?
  ada: Only if you bring Four Hundred and One
  mateo: It is in the oven`;
