namespace Mirevo.Client.Battle;

/// <summary>Opens the line-ups of its rows.</summary>
public interface InterfaceRecommend
{
    void ShowPic(GenreData genre);

    void ShowPic(RecommendBaseItem lineUp);
}
