namespace Mirevo.Client.Economy;

/// <summary>A number on rolling digits, with zeros before it.</summary>
public class Scoreboard : Component
{
    public ScoreboardItem digitTemplate;
    public int Count = 1;

    readonly List<ScoreboardItem> _itemList = [];

    /// <summary>The last one that was set.</summary>
    public long Number { get; private set; }

    long MaxNumber => (long)Math.Pow(10, Count) - 1;

    /// <param name="time">Seconds until all digits have arrived; 0 shows it at once.</param>
    public void SetNumber(long number, float time)
    {
        number = Math.Clamp(number, 0, MaxNumber);
        var isUp = number > Number;
        Number = number;
        while (_itemList.Count < Count)
            _itemList.Add(digitTemplate.Node.Copy(Node).Get<ScoreboardItem>()!);
        digitTemplate.Node.SetActive(false);
        for (var i = Count - 1; i >= 0; i--, number /= 10)
        {
            _itemList[i].Node.SetActive(true);
            _itemList[i].SetNumber((int)(number % 10), time, isUp);
        }
    }
}
