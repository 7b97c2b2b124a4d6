using OrvoFramework.Game;
using OrvoGame.UI;

namespace OrvoGame.Guide;

/// <summary>A step that only waits.</summary>
public abstract class HelpGuideStep : GuideStep
{
    /// <summary>No press reaches the game until the step ends.</summary>
    protected void BlockInput()
    {
        var blocker = UIManager.OpenUI<RayCastMaskUI>();
        OnEnd(() => UIManager.CloseUI(blocker));
    }
}
