using Tolvan.Content;
using Tolvan.Economy;

// Plays the camp and prints each day. Arguments: days, luck (any number).
var days = args.Length > 0 ? int.Parse(args[0]) : 45;
var player = new Player(ContentFolder.Find(), seed: args.Length > 1 ? int.Parse(args[1]) : 1);
Console.WriteLine(Day.Header);
for (var day = 0; day < days; day++)
    Console.WriteLine(player.Play());
