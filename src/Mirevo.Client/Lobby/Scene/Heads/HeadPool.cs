namespace Mirevo.Client.Lobby;

/// <summary>Reuses name plates of one kind.</summary>
sealed class HeadPool<T>(Node template) where T : UIHeadInfoBase, new()
{
    readonly Stack<T> free = [];

    /// <summary>Takes an unused plate or creates one, and shows it.</summary>
    public T Take()
    {
        if (!free.TryPop(out var plate))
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
        if (!free.Contains(plate))
            free.Push(plate);
    }
}
