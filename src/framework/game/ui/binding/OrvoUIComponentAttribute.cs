/*
 * Marks a field that UIBinder.BindComponent fills with the component at the path.
 */
namespace OrvoFramework.Game;

[AttributeUsage(AttributeTargets.Field)]
public sealed class OrvoUIComponentAttribute(string path) : OrvoUIAttribute(path);
