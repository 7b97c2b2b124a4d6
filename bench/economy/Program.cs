using Tolvan.Content;
using Tolvan.Economy;

// Plays the camp for 45 days and prints where the player stands each evening.
var days = args.Length > 0 ? int.Parse(args[0]) : 45;
var player = new Player(ContentFolder.Find(), seed: 1);
Console.WriteLine(Day.Header);
for (var day = 0; day < days; day++)
    Console.WriteLine(player.Play(day));
