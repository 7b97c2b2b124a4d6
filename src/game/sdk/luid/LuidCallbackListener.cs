namespace Luid.Platform;

/// <summary>The id library finds it by its object's name.</summary>
public sealed class LuidCallbackListener : Component
{
    private Action<string>? _listener;

    public void SetListener(Action<string> onGenerate) => _listener = onGenerate;

    public void OnGenerate(string luid) => _listener?.Invoke(luid);
}
