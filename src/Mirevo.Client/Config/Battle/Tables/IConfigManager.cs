namespace Mirevo.Client.Config;

/// <summary>A battle table. Its rows come either from the battle core's store or from a file of lines.</summary>
public interface IConfigManager : IDisposable
{
    /// <summary>Adds a row of the battle core's store. Its id is the number of the section.</summary>
    void Load(int section);

    /// <summary>Adds rows from a file: each has the numbers first, then the texts.</summary>
    /// <param name="idName">The number that is the row's id.</param>
    void PushReflectionValues(string idName, List<object[]> values);

    /// <summary>Called once, after all tables have been filled.</summary>
    void OnPostProcess();
}
