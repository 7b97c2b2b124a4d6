using OrvoGame.World.Element;
using OrvoGame.World.Mission;
using Rules = Tolvan.Content.Lint.Rules;

namespace Tolvan.Play.Tests.Elements;

/// <summary>The linter can't see the game, so it has numbers of its own for what the tables mean.</summary>
public sealed class LinterKindTests
{
    [Theory]
    [InlineData(typeof(Rules.ElementKind), typeof(ElementKind))]
    [InlineData(typeof(Rules.ElementState), typeof(ElementState))]
    [InlineData(typeof(Rules.FissionType), typeof(FissionType))]
    [InlineData(typeof(Rules.MissionType), typeof(MissionType))]
    public void TheLintersNumbersAreTheGames(Type linters, Type games)
    {
        var numbers = linters.GetFields();
        Assert.NotEmpty(numbers);
        Assert.All(numbers, number => Assert.Equal(
            $"{number.Name} = {Convert.ToInt32(Enum.Parse(games, number.Name))}",
            $"{number.Name} = {number.GetRawConstantValue()}"));
    }
}
