/*
 * Pictures the cheat panel closed, then opens it and goes to its orb entry.
 */
using Tolvan.Play;

namespace Tolvan.Shots;

[WithTools]
public sealed class CheatShots : GameShots
{
    public void CheatPanel()
    {
        var panel = new CheatPanel(Player);
        Snap("Closed");
        panel.Open();
        panel.Reach("Orb of id,count pairs");
    }
}
