using Xunit.Sdk;
using Xunit.v3;

namespace Mirevo.PlayTests;

/// <summary>A long test that begins late lets the machine wait for it alone.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    /// <summary>Classes with tests of more than half a minute.</summary>
    static readonly string[] _longest =
    [
        nameof(TutorialTests), nameof(PassTests), nameof(InvitationTests), nameof(MapTests), nameof(LeavingTests), nameof(MatchReturnTests),
        nameof(EventTests), nameof(AccountTests), nameof(WholeMatchTests), nameof(CompanyTests), nameof(StartTests), nameof(RoomTests),
    ];

    public IReadOnlyCollection<TTestCollection> OrderTestCollections<TTestCollection>(IReadOnlyCollection<TTestCollection> testCollections)
        where TTestCollection : ITestCollection =>
        [.. testCollections.OrderBy(collection => !_longest.Any(name => collection.TestCollectionDisplayName.Contains($".{name} ")))];
}
