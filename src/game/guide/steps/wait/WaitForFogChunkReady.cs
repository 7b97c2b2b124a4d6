using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.UI.World;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>Until the ring of an area that can be opened has filled. Blocks input only while one fills.</summary>
public sealed class WaitForFogChunkReady : WaitForEventWithRayCastMask<FogChunkReadyEvent>
{
    protected override void OnStart()
    {
        if (HomeManager.GetNextFogChunk() is not { IsReady: true })
        {
            Abort();
        }
        else if (UIManager.FindAllUI<WorldFogChunkNormalUI>().Exists(static sign => sign.IsRising))
        {
            base.OnStart();
            AbortOn<UnloadWorldEvent>();
        }
        else
        {
            Finish();
        }
    }
}
