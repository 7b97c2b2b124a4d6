/*
 * Checks that the folder's height is the open share of its content, at least the minimum, plus 88:
 * half of 300 gives 150 + 88 = 238, while a minimum of 500 gives 588. Shares outside 0..1 count as
 * 0 or 1.
 */
using OrvoGame.UI;

namespace OrvoGame.Tests;

public class NavigationFolderBgTests : GameTest
{
    [Theory]
    [InlineData(1, 0, 388)]
    [InlineData(0.5f, 0, 238)]
    [InlineData(0, 40, 128)]
    [InlineData(-2, 40, 128)]
    [InlineData(7, 40, 388)]
    [InlineData(0.5f, 500, 588)]
    public void IsAsHighAsTheOpenPartAboveTheButton(float open, float least, float height)
    {
        var folder = new SceneObject("Folder").AddRect();
        var content = new SceneObject("Content", folder.Object).AddRect();
        content.Size = new Vector2(200, 300);
        var background = new NavigationFolderBg
        {
            Reference = content, Target = folder, MinHeight = least, HValue = open,
        };
        background.UpdateSize();
        Assert.Equal(new Vector2(88, height), folder.Size);
    }
}
