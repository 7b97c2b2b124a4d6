/*
 * Fills the children of a window, found by path, with texts, sprites and active flags. Write,
 * Paint, Show and Hide return the same window, so calls can be chained. Entries are applied in
 * order, so those before a wrong path are already set when it throws.
 */
namespace Tolvan.Shots;

/// <summary>Fills a window as its code would; a path that isn't there is an error.</summary>
internal static class SampleData
{
    public static SceneObject Write(this SceneObject window, params ReadOnlySpan<(string Path, string Text)> texts)
    {
        foreach (var (path, text) in texts)
            window.At<Label>(path).Text = text;
        return window;
    }

    public static SceneObject Paint(this SceneObject window, params ReadOnlySpan<(string Path, string Picture)> pictures)
    {
        foreach (var (path, picture) in pictures)
            window.At<Image>(path).Sprite = Pictures.Get(picture);
        return window;
    }

    public static SceneObject Show(this SceneObject window, params ReadOnlySpan<string> paths) => Switch(window, paths, true);

    public static SceneObject Hide(this SceneObject window, params ReadOnlySpan<string> paths) => Switch(window, paths, false);

    /// <summary>
    /// Throws both for a missing child and for a child without a T, so callers need no null check
    /// of their own.
    /// </summary>
    public static T At<T>(this SceneObject window, string path)
        where T : Component =>
        window.Find(path)?.Get<T>() ?? throw new ArgumentException($"{window.Name} has no {typeof(T).Name} at {path}.");

    private static SceneObject Switch(SceneObject window, ReadOnlySpan<string> paths, bool isActive)
    {
        foreach (var path in paths)
            (window.Find(path) ?? throw new ArgumentException($"{window.Name} has no {path}.")).SetActive(isActive);
        return window;
    }
}
