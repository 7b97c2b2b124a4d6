namespace Tolvan.Engine;

/// <summary>Gives a list view its rows: few are made, and each is filled again and again.</summary>
public abstract class ListAdapter
{
    public abstract int Count { get; }

    public abstract SceneObject CreateRow();

    public abstract void FillRow(int index, SceneObject row);
}

/// <summary>Rows for a list of items. Call <see cref="ListView.Refresh"/> after changing it.</summary>
public abstract class ListAdapter<T> : ListAdapter
{
    public List<T> Items { get; } = [];

    public override int Count => Items.Count;
}
