/*
 * Fills fields and connects methods by reflection, using the path in their attribute. BindNode and
 * BindComponent share BindFields and differ in the lookup; BindEvent hands each marked method to
 * BindMethod. Paths start at UITransform, so the window needs its layout first. A field whose
 * widget is not found keeps its value, with a warning.
 */
using System.Reflection;
using OrvoFramework.Core.Log;
using OrvoFramework.Extend;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>Binds the marked members of a window's own class, for a window that asks for it.</summary>
public static class UIBinder
{
    /// <summary>
    /// DeclaredOnly leaves out what a base class declares, so marks there are not seen when one
    /// window derives from another.
    /// </summary>
    private const BindingFlags CustomFlags =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// The lookup ignores the field's type, so the field must be able to hold a SceneObject, or
    /// SetValue throws.
    /// </summary>
    public static void BindNode(BaseUI ui) =>
        BindFields<OrvoUINodeAttribute>(ui, "node", (_, path) => ui.FindChild(path));

    public static void BindComponent(BaseUI ui) =>
        BindFields<OrvoUIComponentAttribute>(
            ui, "component", (type, path) => UIHelper.GetComponent(ui.UITransform, path, type));

    public static void BindEvent(BaseUI ui)
    {
        foreach (var method in ui.GetType().GetMethods(CustomFlags))
            if (method.GetFirstAttribute<OrvoUIEventAttribute>(false) is { } mark)
                BindMethod(ui, method, mark);
    }

    private static void BindFields<T>(BaseUI ui, string kind, Func<Type, string, object?> find)
        where T : OrvoUIAttribute
    {
        foreach (var field in ui.GetType().GetFields(CustomFlags))
        {
            if (field.GetFirstAttribute<T>(false) is not { } mark)
                continue;
            if (find(field.FieldType, mark.Path) is { } found)
                field.SetValue(ui, found);
            else
                OLogger.OWarning($"can't bind {kind} : {mark.Path}");
        }
    }

    private static void BindMethod(BaseUI ui, MethodInfo method, OrvoUIEventAttribute mark)
    {
        try
        {
            // The number of parameters alone picks the delegate; a wrong parameter type, a second
            // parameter or a return value makes CreateDelegate throw the ArgumentException caught
            // below.
            if (method.GetParameters().Length > 0)
                ui.AddEventToChild(mark.Path, method.CreateDelegate<Action<EventSystemData>>(ui), mark.EventType);
            else
                ui.AddEventToChild(mark.Path, method.CreateDelegate<Action>(ui), mark.EventType);
        }
        catch (ArgumentException exception)
        {
            OLogger.OWarning(exception.Message);
            OLogger.OWarning("can't bind component : " + mark.Path);
        }
    }
}
