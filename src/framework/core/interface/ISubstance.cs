namespace OrvoFramework.Interface;

/// <summary>Marks long-lived parts of the game: entities, systems, pipelines.</summary>
public interface ISubstance;
