namespace Mirevo.Client.Economy;

/// <summary>Counts down to the moment at which an offer changes.</summary>
struct OfferClock
{
    ClockFace _face;

    /// <param name="end">Server time; 0 hides it.</param>
    /// <param name="holder">Contains the text.</param>
    /// <returns>Whether it reads differently now.</returns>
    public bool Show(long end, Text text, Node holder)
    {
        var left = end == 0 ? -1 : Math.Max(0, end - Util.GetSvrUtcTime());
        if (!_face.HasMoved(left))
            return false;
        text.Content = left < 0 ? "" : Utility.GetCountDownDayStrMall(left);
        holder.SetActive(left >= 0);
        return true;
    }
}
