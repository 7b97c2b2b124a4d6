using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.World;

namespace OrvoGame.World.Fog;

/// <summary>Fog that opens as a whole, tile after tile. Whoever opens it has checked that it may be opened.</summary>
public sealed class FogChunk(FogLayer layer, MapFogMetaData data) : IDisposable
{
    private const float TileSeconds = 0.13f;

    private readonly List<Vector2Int> _positionList = [];
    private SceneUI? _chunkUI;
    private Tween? _opening;
    private bool _isLocked = true;

    public FogChunkType ChunkType => data.ChunkType;

    /// <summary>One thing opens it, put on its base tile.</summary>
    public bool IsSealed => ChunkType == FogChunkType.Mask;

    /// <summary>The thing that breaks its seal.</summary>
    public int WantedID => data.FogValue / 10;

    /// <summary>The tile that carries its lock.</summary>
    public Vector2Int BasePosition => data.Position;

    /// <summary>Its lock waits for a tap.</summary>
    public bool IsReady => _isLocked && _chunkUI is not null && CanUnlock();

    /// <summary>It is sold, and the player doesn't have it yet.</summary>
    public bool IsForSale => ChunkType == FogChunkType.Paid && !HomeManager.IsPaidFogChunk(data.FogValue);

    private Configure.World.PaidFog? Offer =>
        ChunkType == FogChunkType.Paid ? Configure.World.FogPaidInfo.GetValueOrDefault(data.FogValue) : null;

    public void AddPosition(Vector2Int position) => _positionList.Add(position);

    public void Dispose()
    {
        _isLocked = false;
        _opening?.Stop();
        CloseChunkUI();
    }

    public bool CanUnlock() =>
        HomeManager.GetKeyCount() >= GetFogValue()
        || HomeManager.IsPaidFogChunk(data.FogValue)
        || HomeManager.GetDragonPower() >= GetUnlockDragon();

    /// <summary>The keys earned so far reach it.</summary>
    public bool BecomeUnlock() => HomeManager.KeySys.GetKeyCount() >= GetFogValue();

    /// <summary>At most one key is missing.</summary>
    public bool NextLocked() => HomeManager.KeySys.GetKeyCount() + 1 >= GetFogValue();

    /// <summary>One of the areas that are sold, whoever has it by now.</summary>
    public bool IsFogPaid() => Configure.World.FogPaidInfo.ContainsKey(data.FogValue);

    /// <summary>The keys that it asks for.</summary>
    public int GetFogValue() => Offer?.FogValue ?? data.FogValue;

    /// <summary>Its id on the map.</summary>
    public int GetRealFogValue() => data.FogValue;

    /// <summary>The dragon power that opens it without keys; beyond the table, that of its last row.</summary>
    public int GetUnlockDragon() =>
        Offer?.DragonPower
        ?? ConfigManager.Exp[Math.Min(data.FogValue, ConfigManager.Exp.LineCount)]?.Dragon
        ?? int.MaxValue;

    public Vector2 GetStartPosition() => _positionList[0];

    /// <summary>The middle of its tiles, in the world.</summary>
    public Vector2 GetCenter() =>
        MatrixUtil.TileToWorldPos(_positionList.Aggregate(static (sum, tile) => sum + tile)) / _positionList.Count;

    /// <summary>Only the first call counts.</summary>
    /// <param name="isCallBack">Its overlay stays until the last tile has begun to open.</param>
    public void Unlock(bool isCallBack)
    {
        if (!_isLocked)
            return;
        _isLocked = false;
        Analyzer.ActFog.Unlock(data.FogValue, HomeManager.GetStarCount(), HomeManager.GetDragonPower());
        layer.GetWorld().Stir();
        EventManager.SendGuarded(new UnlockFogChunkBeginEvent(data.FogValue));
        AudioManager.PlaySound(Configure.Audio.World.FogUnlockUri);
        _opening = Tween.On(layer.GetTransform());
        foreach (var position in _positionList)
        {
            var fog = layer.GetFog(position)!;
            fog.IsUnlocking = true;
            _opening.Call(fog.Unlock).Wait(TileSeconds);
        }
        _opening.Call(OnOpened);
        if (!isCallBack)
            CloseChunkUI();
    }

    public SceneUI? GetChunkUI() => _chunkUI;

    /// <summary>What carries the overlay on that tile.</summary>
    public WorldBaseEntity? GetFogEntity(Vector2Int position) =>
        !IsSealed && layer.GetFog(position) is { } fog
            ? fog
            : layer.GetWorld().GetStoneLayer().GetStone(position);

    public void OpenChunkUI()
    {
        if (_chunkUI is not null || !_isLocked || GetFogEntity(BasePosition) is not { } anchor)
            return;
        _chunkUI = IsSealed
            ? SceneHelper.OpenUI<WorldFogChunkMaskUI>(anchor, Vector3.Zero, this)
            : SceneHelper.OpenUI<WorldFogChunkNormalUI>(anchor, Vector3.UnitY, this);
    }

    public void CloseChunkUI()
    {
        SceneHelper.CloseUI(_chunkUI);
        _chunkUI = null;
    }

    private void OnOpened()
    {
        layer.RemoveChunk(data.FogValue);
        EventManager.SendGuarded(new UnlockFogChunkEndEvent(data.FogValue));
    }
}
