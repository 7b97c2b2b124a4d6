using OrvoFramework;

namespace OrvoGame.Player;

/// <summary>There is a save, perhaps a sound one, that can't be opened for now.</summary>
public sealed class SaveOutOfReachException(string path) : OrvoException($"Your saved game could not be read: {path}");
