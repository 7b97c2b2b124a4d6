/*
 * Creates effects from templates, attaches them to a parent and ticks them until they are done.
 * The public play methods pack their arguments into an Order, load the template at once or
 * asynchronously, and meet in Begin, which builds, lists and starts the effect. From then on
 * SfxList holds it, and TickSfx disposes and removes it when it is no longer alive or its scene
 * object has gone.
 */
using OrvoFramework.Core.Base;
using OrvoFramework.Core.Log;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>
/// Plays effects from their templates, just above what they are attached to. They go when they have ended, when they
/// are stopped, or with their parent.
/// </summary>
public static class SfxManager
{
    private static readonly ListEx<BaseSfx> SfxList = [];

    public static bool Startup()
    {
        SfxList.Clear();
        return true;
    }

    /// <summary>
    /// Effects still listed are disposed before the list is emptied, since no tick could reach them
    /// afterwards.
    /// </summary>
    public static void Shutdown()
    {
        SfxList.Flush();
        foreach (var sfx in SfxList)
            sfx.Dispose();
        SfxList.Clear();
    }

    /// <summary>
    /// TickSfx removes ended effects from the list during this walk, so whatever does the walking
    /// must bear removals.
    /// </summary>
    public static void Tick(float deltaTime) => SfxList.Foreach(TickSfx, deltaTime);

    /// <summary>
    /// Returns null if the parent is gone, no uri is given or the template can't be made.
    /// </summary>
    public static ParticleSfx? PlayParticleSfx(
        SceneObject? parent, AssetUri? uri, bool isLoop = false, Vector2? position = null, Action? finished = null) =>
        Play(new Order(parent, uri, "", isLoop, position, finished), MakeParticle);

    /// <summary>Calls back once the effect plays; not at all when it can't.</summary>
    public static void PlayParticleSfxAsync(
        SceneObject? parent, AssetUri? uri, Action<ParticleSfx>? callback = null, bool isLoop = false,
        Vector2? position = null, Action? finished = null) =>
        PlayAsync(new Order(parent, uri, "", isLoop, position, finished), MakeParticle, callback);

    /// <param name="animationName">If none is given, the one named like the effect.</param>
    public static SkeletonSfx? PlaySkeletonSfx(
        SceneObject? parent, AssetUri? uri, bool isLoop = false, Vector2? position = null, string animationName = "",
        Action? finished = null) =>
        Play(new Order(parent, uri, animationName, isLoop, position, finished), MakeSkeleton);

    /// <inheritdoc cref="PlayParticleSfxAsync"/>
    public static void PlaySkeletonSfxAsync(
        SceneObject? parent, AssetUri? uri, Action<SkeletonSfx>? callback = null, bool isLoop = false,
        Vector2? position = null, string animationName = "", Action? finished = null) =>
        PlayAsync(new Order(parent, uri, animationName, isLoop, position, finished), MakeSkeleton, callback);

    /// <summary>Its scene object goes now, or else with the next tick.</summary>
    public static void StopSfx(BaseSfx? sfx, bool immediately = true)
    {
        // Marks the effect as not alive, so the next tick takes it off the list, even if it is
        // disposed here already. The finished callback is not told of a stop, because both kinds
        // of effect check IsAlive first.
        sfx?.Stop();
        if (immediately)
            sfx?.Dispose();
    }

    private static ParticleSfx MakeParticle(string name, SceneObject item) => new(name, item);

    private static SkeletonSfx MakeSkeleton(string name, SceneObject item) => new(name, item);

    private static T? Play<T>(Order order, Func<string, SceneObject, T> make)
        where T : BaseSfx =>
        order.Parent.Exists() && order.Uri is { } uri
            ? Begin(order, uri, AssetManager.CreateTemplateSync(uri), make)
            : null;

    private static void PlayAsync<T>(Order order, Func<string, SceneObject, T> make, Action<T>? callback)
        where T : BaseSfx
    {
        if (!order.Parent.Exists() || order.Uri is not { } uri)
            return;
        AssetManager.CreateTemplateAsync(uri, item =>
        {
            if (Begin(order, uri, item, make) is { } sfx)
                callback?.Invoke(sfx);
        });
    }

    private static T? Begin<T>(Order order, AssetUri uri, SceneObject? item, Func<string, SceneObject, T> make)
        where T : BaseSfx
    {
        if (item is null)
        {
            OLogger.OWarning($"Can play {uri} sfx");
            return null;
        }
        // Checked again although the callers did so before loading: the parent may have gone while
        // an asynchronous load was under way.
        if (!order.Parent.Exists())
        {
            OLogger.OWarning($"Parent null {uri} sfx");
            // No effect owns the new object yet, so it has to be deleted here or it would be left
            // behind.
            AssetManager.DeleteAsset(item);
            return null;
        }
        var sfx = make(uri.AssetName, item);
        SfxList.Add(sfx);
        sfx.SetParent(order.Parent, false);
        // A blank name falls back to the asset's: an effect whose asset is named "boom" plays the
        // animation "boom". Particle effects pass an empty name and ignore the result.
        var animation = string.IsNullOrWhiteSpace(order.AnimationName) ? uri.AssetName : order.AnimationName;
        sfx.Play(animation, order.IsLoop, order.Finished);
        sfx.Position = order.Position ?? Vector2.Zero;
        EngineHelper.AddSortingOrder(item, EngineHelper.GetSortingOrderUpper(order.Parent));
        return sfx;
    }

    private static void TickSfx(BaseSfx sfx, float deltaTime)
    {
        sfx.Tick(deltaTime);
        // An effect can still be alive when its scene object was destroyed along with the parent,
        // so both are checked.
        if (sfx.IsAlive && sfx.GetTransform().Exists())
            return;
        sfx.Dispose();
        SfxList.Remove(sfx);
    }

    /// <summary>
    /// Carries one request unchanged to Begin, also across an asynchronous load.
    /// </summary>
    private readonly record struct Order(
        SceneObject? Parent, AssetUri? Uri, string AnimationName, bool IsLoop, Vector2? Position, Action? Finished);
}
