using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

public sealed class ClickStarChestWeakStep : ArrowStep
{
    protected override void OnStart()
    {
        FinishOn<CloseUIEvent>(static evt => evt.UIType == typeof(StarChestEntranceUI));
        FinishOn<OpenUIEvent>(static evt => evt.UIType == typeof(StarChestUI));
        FinishOn<ClaimStarChestEvent>();
        ShowArrow<StarChestEntranceUI>(ArrowHelper.ArrowType.UIStarChest, "Content");
    }
}
