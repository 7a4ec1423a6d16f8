namespace Mirevo.Client.Battle;

/// <summary>The page with all line-ups. What it shows finds it above itself.</summary>
public interface InterfaceRecommend
{
    LineUpTabs Tabs { get; }

    void ShowPic(GenreData genre);

    void ShowPic(RecommendBaseItem lineUp);

    /// <param name="tab">One of <see cref="Tabs"/>.</param>
    void ShowPicUI(uint tab, object? arg = null);
}
