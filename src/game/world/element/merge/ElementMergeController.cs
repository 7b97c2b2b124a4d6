using OrvoGame.Player;

namespace OrvoGame.World.Element;

/// <summary>Finds the elements that belong together and sends them into their merge.</summary>
public sealed class ElementMergeController(ElementLayer layer)
{
    private readonly List<MergeFlight> _flights = [];

    /// <summary>Off, nothing finds what it belongs to.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Something has been dropped, and what comes of it isn't there yet.</summary>
    public bool IsMerging => _flights.Count > 0;

    /// <summary>The others that would merge with the element if it lay there: all joined by edges.</summary>
    public List<ElementMainEntity> GetMergeList(ElementMainEntity baseEntity, Vector2Int basePosition)
    {
        var found = new List<ElementMainEntity>();
        if (!Enabled || !baseEntity.IsState(ElementState.Merge))
            return found;
        var seen = new HashSet<Vector2Int>();
        var open = new Queue<Vector2Int>();
        Spread(new Footprint(basePosition, baseEntity.Location.Size));
        Visit(basePosition);
        if (found.Count == 0 && PlayerManager.SettingSys.IsOverlayMerge())
            return found;

        while (open.TryDequeue(out var tile))
            foreach (var offset in TileGrid.Sides)
                if (!seen.Contains(tile + offset))
                    Visit(tile + offset);
        if (baseEntity.Kind == ElementKind.Egg && found.Count < 4 && PlayerManager.SettingSys.IsMergeFive())
            found.Clear();
        return found;

        void Visit(Vector2Int tile)
        {
            if (layer.GetMainElement(tile) is not { } element || element == baseEntity
                || element.TypeID != baseEntity.TypeID || !element.IsState(ElementState.Merge))
                return;
            Spread(Footprint.Of(element.Location));
            if (!found.Contains(element))
                found.Add(element);
        }

        void Spread(Footprint area)
        {
            foreach (var tile in area)
                if (seen.Add(tile))
                    open.Enqueue(tile);
        }
    }

    /// <summary>Whether enough of a kind can be brought together, whatever lies between them.</summary>
    public bool CanAnythingMerge() => layer.Matcher.WithState(ElementState.Merge | ElementState.Moved)
        .GroupBy(static element => element.TypeID)
        .Any(kind => CanMerge([.. kind], MergeYield.SmallestGroup));

    /// <summary>Whether so many can meet. What sleeps or stands fast counts where the others can join it.</summary>
    /// <param name="loose">All of a kind that can be moved.</param>
    public bool CanMerge(List<ElementMainEntity> loose, int size)
    {
        if (loose.Count >= size)
            return true;
        if (layer.Matcher.WithTypeID(loose[0].TypeID, getLocked: true).Count < size)
            return false;
        foreach (var tile in layer.GetWorld().Tiles)
            if (layer.IsUsablePosition(tile)
                && GetMergeList(loose[0], tile).Except(loose).Count() + loose.Count >= size)
                return true;
        return false;
    }

    /// <summary>Merges the element with its neighbours there, if they are enough.</summary>
    public bool CheckMerge(ElementMainEntity entity, Vector2Int position, int depthIndex) =>
        MergeEntity([entity, .. GetMergeList(entity, position)], position, depthIndex);

    /// <param name="mergeList">The one that was moved comes first.</param>
    /// <param name="depthIndex">The merges in a row, from 1; 0 for one by the book.</param>
    /// <returns>False when nothing has happened.</returns>
    public bool MergeEntity(List<ElementMainEntity> mergeList, Vector2Int position, int depthIndex)
    {
        if (mergeList.Count < MergeYield.SmallestGroup || !layer.IsUsablePosition(position)
            || mergeList.Exists(static element => !element.IsAlive || element.IsMerging))
            return false;
        var results = MergeYield.Of(mergeList.Count).DrawResults(mergeList[0].Cfg);
        if (results.Count == 0)
            return false;
        var flight = new MergeFlight(layer, new Merge([.. mergeList], results, position, depthIndex));
        _flights.Add(flight);
        flight.Start();
        return true;
    }

    /// <summary>Backwards, so that the next merge of a combo gets none of this frame's time.</summary>
    internal void Tick(float deltaTime)
    {
        if (IsMerging)
            layer.GetWorld().Stir();
        for (var i = _flights.Count - 1; i >= 0; i--)
        {
            var flight = _flights[i];
            if (!flight.Advance(deltaTime))
                continue;
            _flights.RemoveAt(i);
            flight.Land();
        }
    }
}
