/*
 * Supplies plain data: posts on everyday subjects with their counts, comment threads and special
 * settings. addPosts merges it with the other lists, sorts them together by age and publishes
 * them, so a post's place in this list matters only between posts of equal age. Keys tie the data
 * together: quotes, the revelms, the pinned comment and the notifications find a post by its key.
 * Names of authors, groups, tiers and pictures are references too, so renaming one here means
 * renaming it where it is defined.
 */
import type { SamplePost } from '../samples';

/**
 * A quoting post has to be younger than what it quotes, whatever its place here: ada's post of
 * '6h' quotes 'atlas' of '7h', and making it older than 'atlas' would publish it first. A thread
 * entry is author, text and optional replies of the same shape, so threads nest: under 'atlas',
 * mateo answers elif, who answers ada. Changing the key 'map' also affects addPosts, the revelms
 * and several notifications. The tier 'Velms+' matches the name given in addNetworkChannels. Ages
 * such as 'in 14h' lie ahead, so those posts have no likes, views or thread.
 */
export const everyday: SamplePost[] = [
  {
    by: 'ruth',
    ago: '4h',
    key: 'window',
    title: 'Look up from your telephone. What do you see?',
    message: 'I will begin: a kettle, a window, the sea, a neighbour who pretends not to wave.',
    likes: 1108,
    views: 16400,
    thread: [
      ['ada', 'Three maps of the same valley and a sandwich on the fourth.'],
      ['mateo', 'Flour. Everything is flour.'],
      ['noor', 'A corridor, a sleeping colleague, one very loud plant.'],
      [
        'tomas',
        'A wheel without a bicycle.',
        [['linus', 'I see a bicycle without a wheel. Are we neighbours?']],
      ],
      ['hana', '[yarn] This, and I am not sorry.'],
      [
        'sam',
        'Twenty-six coats. Twenty-five children.',
        [
          ['elif', 'SAM.'],
          ['sam', 'Found her. She was in a coat.'],
        ],
      ],
      ['grace', 'A dark screen with a dot on it. It is a good dot.'],
      ['yuki', '[cat] The back of somebody who has seen enough of me.'],
      ['kofi', 'Eighty-eight keys, one of them stuck.'],
      ['cheapshoes', 'SHOES from 9.99 only today!!! visit our shop NOW'],
      ['ines', 'Rain, sideways.'],
      ['priya', 'Water. It is my job, but still.'],
      ['elif', 'Thirty essays about Napoleon, all by the same brother.'],
      ['linus', 'Hands. Clay. No idea which is which.'],
      ['otto', 'A train! It is not mine, but a train.'],
      ['repaircafe', 'Eleven toasters in a row, like a very small city.'],
      ['mateo', 'Update: also a child with flour.'],
      ['ada', 'The sandwich is gone. I suspect the dog.'],
      ['noor', 'The plant is called Gerald, by the way.'],
      ['tomas', 'Somebody has just brought me a wheel barrow. It has no wheel.'],
      ['sam', 'A drawing of me. I have eleven fingers and a crown.'],
      ['hana', 'My neighbour’s cat, looking at my neighbour’s other cat.'],
      ['grace', 'The dot has moved! That was the whole night’s work.'],
      ['kofi', 'A letter that I should have answered in March.'],
      ['yuki', 'Pencils, sorted by how much I like them.'],
      ['priya', 'A gull with my lunch.'],
      ['elif', 'One essay that is really good. It makes up for the thirty.'],
      ['ines', 'Light! Sorry, I have to go.'],
      ['lena@pixels.example', 'All of you, from next door.'],
    ],
  },
  {
    by: 'velms',
    ago: '3d',
    media: ['dunes'],
    title: 'For members: the night train report',
    message:
      'Nineteen hours, four borders, one dining car. The whole story, with the timetable to go with it. #longread',
    likes: 212,
    views: 3300,
    more: { site_membership: true },
  },
  {
    by: 'velms',
    ago: '2d',
    key: 'welcome',
    message:
      'New here? Three things worth knowing:\n\n• Your feed is in the order in which people wrote it. Nobody paid to be in between, and where somebody did, it says so.\n• You can leave a group, a chat or an argument without a reason.\n• The search finds people by what they love, not only by their name. Try #astronomy, #bread or #bicycles.',
    likes: 780,
    views: 52000,
    thread: [['ruth', 'My grandson said I would not understand it. I have 600 subscribers.']],
    more: { pinned: true },
  },
  {
    by: 'velms',
    ago: '5d',
    title: 'You can now save a draft by simply walking away',
    message:
      'Start a post, get interrupted by life, come back. It waits where you left it, also on the train and in the tunnel.',
    likes: 455,
    views: 30100,
    thread: [['sam', 'Interrupted by life is my middle name.']],
  },
  {
    by: 'sam',
    ago: '27m',
    message:
      'Pupil, 9, during the test: "Is it still cheating if I ask the person who wrote the book?"\n\nThe person who wrote the book is her mother. I have no rule for this.',
    likes: 1530,
    views: 24800,
    thread: [
      ['elif', 'That is called primary research.'],
      ['tomas', 'Hire her.', [['sam', 'She has asked for a pension plan.']]],
    ],
  },
  {
    by: 'sam',
    ago: '3d',
    key: 'chess',
    media: ['chess'],
    title: 'White to move. White is seven years old.',
    message:
      'She has been thinking since the first break. She is winning. I have told everyone that I let her.',
    likes: 402,
    views: 6130,
    thread: [
      [
        'grace',
        'Did she find the knight?',
        [['sam', 'She found the knight, the bishop and my dignity.']],
      ],
    ],
  },
  {
    by: 'sam',
    ago: '6d',
    group: 'Chess & Tea',
    message:
      'Puzzle of the week is up on the wall of the library, at the height of a seven-year-old. Adults may kneel.',
    likes: 37,
    views: 410,
  },
  {
    by: 'elif',
    ago: '7h',
    message:
      'Found in a second-hand atlas, on a folded piece of paper, in pencil:\n\n"If you are reading this, I finally got rid of the atlas. The lake on page 40 is real, the road to it is not. Take the boat from the mill, ask for Hilde, say that Anton still owes her for the bread. She will laugh. If she does not laugh, she is not Hilde.\n\nWe were happy there in the summer of 1961. I have written it down because it was so ordinary that nobody else will. We got up, we swam, somebody burned the potatoes. In the evening we read to each other from whatever was in the house, which was a book about bees and half a crime story. I still don’t know who did it. I know a great deal about bees.\n\nTake the atlas with you. Leave it there."\n\nI have looked at page 40 for an hour now. There is a lake. There is a mill.\n\n@ada, how good are you at boats?',
    key: 'atlas',
    likes: 3120,
    views: 68300,
    thread: [
      [
        'ada',
        'I am free from Friday. I have already found the mill.',
        [
          [
            'elif',
            'Friday it is. I am bringing bread, somebody owes somebody.',
            [
              ['mateo', 'The bread is on me. Obviously.'],
              ['ruth', 'If she does not laugh, come home at once.'],
            ],
          ],
          ['ines', 'You are not going without somebody who takes pictures.'],
        ],
      ],
      ['sam', 'I read this to the whole staff room. The headmaster has gone out to look at trees.'],
      ['yuki', 'I will draw Hilde until somebody proves me wrong.'],
      ['priya', 'I know a great deal about bees is going on my gravestone.'],
      [
        'otto',
        'I found this network an hour ago because of this post.',
        [['velms', 'Welcome, Otto.']],
      ],
    ],
  },
  {
    by: 'elif',
    ago: '4d',
    media: ['books'],
    message:
      'Tidied the shelf by how badly I want to lend them. The top ones come with a deposit and a speech.',
    likes: 259,
    views: 3870,
    thread: [
      [
        'linus',
        'What is the speech?',
        [['elif', 'It begins with "My great-uncle" and ends with you reading the book.']],
      ],
    ],
  },
  {
    by: 'elif',
    ago: '10d',
    message: 'بيت صغير، وكتب كثيرة، وشاي لا يبرد. هذا كل ما أردته.',
    likes: 214,
    views: 2890,
    thread: [['noor', 'والشاي عندي جاهز 🍵']],
  },
  {
    by: 'noor',
    ago: '33m',
    message:
      'Delivered twins at 04:12 and 04:15. The second one has already been told that she is late.',
    likes: 2210,
    views: 31900,
    thread: [
      ['ruth', 'Congratulations to everybody, and a nap for you.'],
      ['kofi', 'Three minutes. That is one song.'],
    ],
  },
  {
    by: 'noor',
    ago: '3d',
    media: ['cactus'],
    message: 'I keep people alive for a living and these three by accident.',
    likes: 476,
    views: 5530,
    thread: [['hana', 'What is your secret?', [['noor', 'I forget them with great regularity.']]]],
  },
  {
    by: 'priya',
    ago: '1d',
    media: ['pollen'],
    title: 'You are allergic to a very small work of art',
    message: 'Pollen, 2,000 times larger than in your nose. Colours mine, spikes its own. #science',
    likes: 597,
    views: 10200,
    thread: [
      ['linus', 'I am going to make a lamp of this.'],
      ['tomas', 'So it is a tiny mace. That explains everything.'],
    ],
  },
  {
    by: 'ada',
    ago: '3d',
    key: 'map',
    media: ['map'],
    title: 'The city by where you can sit down',
    message:
      'Six weeks, 1,140 benches, one pair of shoes. Blue is in the shade at noon, yellow has a view, and the big dot is the one where the old men play dominoes and explain to you what is wrong with your map.\n\nIt is free to print. My mother uses it to get to the doctor with four rests instead of one taxi, and that was the whole idea. #maps',
    likes: 1864,
    views: 29300,
    thread: [
      ['ruth', 'I want to hug this map.'],
      [
        'repaircafe',
        'May we hang it in the window?',
        [
          [
            'ada',
            'Please do! There is a bench in front of your door. It wobbles.',
            [['repaircafe', 'Not since ten minutes ago.']],
          ],
        ],
      ],
      [
        'grace',
        'Now do one for where it is dark enough to see stars.',
        [['ada', 'Already in my notebook, with your name on it.']],
      ],
    ],
    more: { pinned: true },
  },
  {
    by: 'ada',
    ago: '21h',
    message:
      'Removed 400 lines of code today. The program does the same as yesterday, only with less of me in it.',
    likes: 318,
    views: 4750,
    thread: [['linus', 'This is also how you make a good plate.']],
  },
  {
    by: 'ada',
    ago: '12d',
    message: '🥾🌧️🥾🌧️🥾☀️',
    likes: 58,
    views: 890,
  },
  {
    by: 'otto',
    ago: '45m',
    message:
      'Hello. I am new. Is there a place here for people who like trains, and also the sandwiches that you get on trains?',
    likes: 387,
    views: 3020,
    thread: [
      ['ruth', 'Yes. Sit here.'],
      ['ada', 'I have a map of stations with good sandwiches. There are nine. Welcome!'],
      ['mateo', 'Nine is generous.'],
    ],
  },
  {
    by: 'grace',
    ago: '6d',
    media: ['moon'],
    message:
      'Hold out your arm and cover the moon with your thumb. Every person who ever lived has been able to do that. Twelve have looked back and covered us.',
    likes: 1420,
    views: 20100,
    thread: [['sam', 'Doing this with my class tomorrow night. Twenty-six thumbs.']],
  },
  {
    by: 'grace',
    ago: '1d',
    group: 'Night Sky Watchers',
    media: ['milkyway', 'aurora'],
    title: 'Meet at the old quarry, 21:30',
    message:
      'Red lamps only, please. Last time somebody opened a fridge in their van and we all lost twenty minutes of eyesight.',
    likes: 73,
    views: 640,
    thread: [
      [
        'ruth',
        'That was me. There was pudding.',
        [['grace', 'Then you are forgiven, retroactively.']],
      ],
    ],
  },
  {
    by: 'nightowl',
    ago: '2d',
    media: ['figure'],
    title: 'Life drawing, session 14',
    message:
      'Ninety minutes, charcoal, one very patient model. The hands are wrong again. The hands are always wrong.',
    likes: 94,
    views: 1310,
    more: { mature: true, nsfw: [1] },
    key: 'mature',
  },
  {
    by: 'nightowl',
    ago: '9d',
    message:
      'Unpopular opinion in this studio: erasers are a drawing tool and I will fight anyone who says otherwise. (I mean it, there was a fight. Nobody was hurt but a sandwich.)',
    likes: 51,
    views: 720,
    more: { mature: true, nsfw: [5] },
  },
  {
    by: 'lena@pixels.example',
    ago: '5h',
    media: ['hills'],
    message:
      'Greetings from the network next door! We can see you from here. Schönes Licht habt ihr.',
    likes: 82,
    views: 1150,
    thread: [['ada', 'Hallo Lena! Come over, the kettle is on.']],
  },
  {
    by: 'velms',
    ago: '4d',
    key: 'plus',
    media: ['canyon'],
    title: 'Long read: how a river takes ten million years to make a point',
    message:
      'For our members: the story of the canyon in twelve pictures, told by the woman who has walked all of it. #longread',
    likes: 164,
    views: 4400,
    tier: 'Velms+',
  },
  {
    by: 'sam',
    ago: '2d',
    message:
      'if (homework < dog.appetite) { excuse = "accepted" } // first line of code of a pupil, commented by the dog & me',
    likes: 205,
    views: 2660,
  },
  {
    by: 'tomas',
    ago: '5d',
    message: 'Comments are closed because I know what you are all going to say about the beard.',
    likes: 341,
    views: 4090,
    more: { allow_comments: false },
  },
  {
    by: 'ruth',
    ago: '14h',
    title: 'A question for the young people',
    message: 'What is it that you all carry in those enormous bottles?',
    likes: 912,
    views: 12200,
    thread: [
      ['yuki', 'Water, and the hope of becoming a different person.'],
      ['noor', 'Water. Please also carry water, Ruth.', [['ruth', 'I am in it every day, dear.']]],
    ],
  },
  {
    by: 'kofi',
    ago: '1d',
    key: 'waltz',
    quotes: 'map',
    message:
      'I have written a waltz for every bench on this map that wobbles. It is a long evening. #music',
    likes: 133,
    views: 1900,
  },
  {
    by: 'ada',
    ago: '6h',
    quotes: 'atlas',
    message:
      'So. I have looked at four maps, two of them older than my grandmother. There is a mill. There is a landing stage. The road really does not exist. We leave on Friday.',
    likes: 1290,
    views: 19800,
    thread: [
      ['elif', 'I have packed the atlas and a lot of bread.'],
      ['sam', 'The staff room demands hourly reports.'],
    ],
  },
  {
    by: 'ada',
    ago: 'in 14h',
    message:
      'Good morning! We are on the boat. No signal from here on, so this was written yesterday by an optimist.',
  },
  {
    by: 'ada',
    ago: 'in 3d',
    media: ['ridges'],
    title: 'Sunday walk, 10:00, the usual bench',
    message: 'Eleven kilometres, two hills, one bakery. Everybody comes home. #hiking',
  },
];
