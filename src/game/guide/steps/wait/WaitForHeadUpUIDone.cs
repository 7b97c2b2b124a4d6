using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

public sealed class WaitForHeadUpUIDone : HelpGuideStep
{
    protected override void OnStart()
    {
        if (UIManager.IsOpened<GuideHeadUpUI>())
            FinishOn<CloseUIEvent>(static evt => evt.UIType == typeof(GuideHeadUpUI));
        else
            Finish();
    }
}
