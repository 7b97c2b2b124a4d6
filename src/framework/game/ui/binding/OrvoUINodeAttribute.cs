/*
 * Marks a field that UIBinder.BindNode fills with the object at the path.
 */
namespace OrvoFramework.Game;

[AttributeUsage(AttributeTargets.Field)]
public sealed class OrvoUINodeAttribute(string path) : OrvoUIAttribute(path);
