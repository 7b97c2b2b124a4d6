namespace OrvoFramework.Game;

/// <summary>One cell of a data table.</summary>
public abstract class BaseDataEntity;
