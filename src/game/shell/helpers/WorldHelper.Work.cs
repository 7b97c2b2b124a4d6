/*
 * Turns the state of a work request into a text id and shows that text at the given place on the
 * map; states without an id leave it null, and nothing is shown.
 */
using OrvoGame.UI;
using OrvoGame.World.Work;

namespace OrvoGame.Helper;

public static partial class WorldHelper
{
    /// <summary>Says on the map why nobody comes; nothing when somebody does.</summary>
    public static void ShowWorkPublishStateToast(WorkPublishState state, Vector2 pos)
    {
        int? text = state switch
        {
            WorkPublishState.Invalid => 446,
            WorkPublishState.NotIdleWorker => 449,
            WorkPublishState.EnduranceNotEnough => 1,
            WorkPublishState.LimitWorker => 448,
            _ => null,
        };
        if (text is { } id)
            ToastHelper.ShowScene(Lang.Get(id), pos);
    }
}
