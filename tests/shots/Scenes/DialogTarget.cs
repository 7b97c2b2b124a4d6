/*
 * Builds the whole camp through CampTarget and opens the level dialog over it with sample texts,
 * rewards and stars.
 */
namespace Tolvan.Shots;

/// <summary>A dialog over the camp as it shall look.</summary>
public sealed class DialogTarget : Shot
{
    /// <summary>
    /// The start of a path: the number of the item and the child follow it, as in ItemImage0/Icon.
    /// </summary>
    private const string Items = "Dialog/Content/Reward/Items/ItemImage";

    public override int Frames => 150;

    public override void Build()
    {
        new CampTarget().Build();
        var dialog = TemplateShots.Open("ui/level/level", "LevelDetailUI")
            .Write(
                ("Dialog/Name/Text", "Sunny Cove"), ("Dialog/Content/History/Score/TimeText", "142s"), ("Dialog/Content/History/Score/ScoreText", "2,480"),
                ("Dialog/Content/History/Progress/Text", "3 / 5"))
            .Paint(($"{Items}0/Icon", "sunbell-4"), ($"{Items}1/Icon", "crystal-4"), ($"{Items}2/Icon", "egg-2"))
            .Show("Dialog/Stars")
            .Hide("Dialog/Stars/Star2/Gold");
        // The bar is set on its own and does not follow the progress text.
        dialog.At<Slider>("Dialog/Content/History/Progress/Bar").Value = 0.55f;
    }
}
