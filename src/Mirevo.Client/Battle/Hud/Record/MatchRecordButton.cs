namespace Mirevo.Client.Battle;

/// <summary>A thing in the scene that stands for the match record.</summary>
public class MatchRecordButton : SceneButton;
