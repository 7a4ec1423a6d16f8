namespace Mirevo.Client.Lobby;

/// <summary>Reuses name plates of one kind.</summary>
sealed class HeadPool<T>(Node template) where T : UIHeadInfoBase, new()
{
    readonly Stack<T> _free = [];

    /// <summary>Takes an unused plate or creates one, and shows it.</summary>
    public T Take()
    {
        if (!_free.TryPop(out var plate))
        {
            var node = template.Copy(template.Parent);
            node.Name = template.Name;
            plate = node.GetOrAdd<T>();
        }
        plate.SetShow(true);
        plate.Wake();
        return plate;
    }

    public void GiveBack(T plate)
    {
        plate.Clear();
        if (!_free.Contains(plate))
            _free.Push(plate);
    }
}
