/*
 * A chapter button that keeps no choice of its own: its page calls InitUI again for each change,
 * which sets title, colour, mark and click action together.
 */
namespace Mirevo.Client.Battle;

/// <summary>A chapter that one can choose.</summary>
public class BookChapter : Component
{
    public Text textDes;
    public Node goChoose;

    Action? _clicked;

    public void InitUI(string title, bool isChosen, Action clicked)
    {
        (textDes.Content, _clicked) = (title, clicked);
        textDes.Color = Palette.Of(isChosen ? "bark" : "mist");
        goChoose.SetActive(isChosen);
    }

    public void OnChapter() => _clicked?.Invoke();
}
