namespace Tolvan.Engine;

/// <summary>A tree of objects with components and values, from which copies are made.</summary>
public sealed class Template(string name, Func<TemplateNode> read) : Asset(name)
{
    private TemplatePlan? _plan;

    /// <summary>A new copy at the top of the scene, named after the template with "(Clone)" behind.</summary>
    public SceneObject Create()
    {
        var copy = (_plan ??= new TemplatePlan(read())).Create($"{Name}(Clone)");
        copy.Template = this;
        return copy;
    }
}
