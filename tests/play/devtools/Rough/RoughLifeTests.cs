using Tolvan.Play.Rough;

namespace Tolvan.Play.Tests;

/// <summary>Short lives of the kind that the bench plays for a million frames.</summary>
public sealed class RoughLifeTests
{
    [Theory]
    [InlineData("tutorial")]
    [InlineData("full camp")]
    [InlineData("end of a level")]
    [InlineData("island")]
    public void RoughHandsBreakNothingAndAKillLosesNothing(string age)
    {
        var life = new RoughLife(Age.New.Single(known => known.Name == age), seed: 1, frames: 1500);

        life.Live();

        Assert.True(life.Coverage["checks", "ways out"] >= 2);
    }

    [Theory]
    [InlineData("jumble")]
    [InlineData("full camp")]
    [InlineData("end of a level")]
    public void FailingListenersCostNothing(string age)
    {
        var met = new Coverage();
        for (var seed = 2; met["sabotage", "MergeElementEvent"] == 0; seed++)
        {
            Assert.True(seed <= 8, $"No merge was disturbed: {met}");
            new RoughLife(Age.New.Single(known => known.Name == age), seed, frames: 1500)
            {
                IsSabotaged = true, Coverage = met,
            }.Live();
        }
    }

    [Fact]
    public void ASeedPlaysTheSameWhetherSavesAreWrittenOrNot()
    {
        var met = new Coverage();
        for (var seed = 1; met["rough deeds", "merges"] == 0 || met["reloads", "merge"] == 0; seed++)
        {
            Assert.True(seed <= 8, $"No save was written during a merge: {met}");
            var saving = new RoughLife(Age.Jumble, seed, frames: 2000) { Reloads = 4, Coverage = met };
            var plain = new RoughLife(Age.Jumble, seed, frames: 2000) { Reloads = 0 };

            Assert.Equal(plain.Live(), saving.Live());
        }
    }
}
