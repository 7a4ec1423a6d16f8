namespace Mirevo.Client.Battle;

/// <summary>Notes in a template which pictures to look for there. Does nothing in the game.</summary>
public class FindImage : Component
{
    /// <summary>Part of their names.</summary>
    public string m_FindIamgeNameContain = "";
}
