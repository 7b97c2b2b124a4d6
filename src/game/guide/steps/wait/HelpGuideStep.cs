namespace OrvoGame.Guide;

/// <summary>A step that only waits.</summary>
public abstract class HelpGuideStep : GuideStep;
