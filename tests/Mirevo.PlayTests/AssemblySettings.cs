// How many at a time stands in xunit.runner.json: each game draws with several threads already.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.All)]
[assembly: TestCollectionOrderer(typeof(Mirevo.PlayTests.LongestFirst))]
