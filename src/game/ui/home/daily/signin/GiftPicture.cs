using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.UI.Home.DailyReward;

/// <summary>A gift for signing in: its icon in the child "Image", or a live worker on the child "Npc".</summary>
internal static class GiftPicture
{
    private const float HalfHeight = 0.7f;

    /// <summary>Returns the child that shows it.</summary>
    /// <param name="model">A worker's template. When there is none of that name, the icon stands in.</param>
    public static SceneObject Show(SceneObject cell, int id, string? model, float scale)
    {
        var image = cell.Find("Image")!;
        if (model is null || AssetManager.CreateTemplateSync(WorldHelper.GetNpcTemplateUri(model)) is not { } worker)
        {
            cell.ShowIcon("Image", id);
            return image;
        }

        image.SetActive(false);
        var anchor = cell.Find("Npc")!;
        worker.SetParent(anchor);
        worker.LocalPosition = new Vector3(0, -HalfHeight * scale, 0);
        worker.LocalScale = new Vector3(scale, scale, 1);
        var renderers = new List<Renderer>();
        worker.GetAll(renderers);
        renderers.ForEach(static renderer => renderer.IsWidget = true);
        worker.Find("base")!.Get<Skeleton>()!.Play("idle", true);
        return anchor;
    }
}
