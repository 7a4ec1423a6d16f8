namespace Mirevo.Client.Battle;

/// <summary>A page from which line-ups are shown to others.</summary>
public interface InterfaceRecommendShare
{
    void ShareClick(RecommendBaseItem? lineUp);
}
