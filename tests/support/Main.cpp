// Runs each test in a process of its own, since a process can have only one client of one edition. These
// processes are forks of this one, because starting the program again takes longer than most tests.
#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <iostream>
#include <string>
#include <vector>

namespace {

/** The tests that match the filter and belong to the shard of this process. */
std::vector<std::string> chosenTests() {
    GTEST_FLAG_SET(list_tests, true);
    testing::internal::CaptureStdout();
    const int failures = RUN_ALL_TESTS();
    testing::internal::GetCapturedStdout();
    GTEST_FLAG_SET(list_tests, false);
    if (failures != 0) return {};
    std::vector<std::string> names;
    const auto& all = *testing::UnitTest::GetInstance();
    for (int i = 0; i < all.total_test_suite_count(); ++i) {
        const auto& suite = *all.GetTestSuite(i);
        for (int j = 0; j < suite.total_test_count(); ++j)
            if (const auto& test = *suite.GetTestInfo(j); test.should_run())
                names.push_back(std::string(suite.name()) + "." + test.name());
    }
    return names;
}

// Ends the process of a test as soon as its static objects are destroyed. Otherwise the sanitizer would
// unregister every global variable, which takes half of the process's time.
[[gnu::constructor(101)]] void endQuickly() {
    on_exit(
        [](int status, void*) {
            std::fflush(nullptr);
            _exit(status);
        },
        nullptr);
}

int runAlone(const std::string& test) {
    for (const char* share : {"GTEST_TOTAL_SHARDS", "GTEST_SHARD_INDEX"}) unsetenv(share);
    GTEST_FLAG_SET(filter, test);
    return RUN_ALL_TESTS();
}

}  // namespace

int main(int count, char** arguments) {
    testing::InitGoogleMock(&count, arguments);
    if (GTEST_FLAG_GET(list_tests)) return RUN_ALL_TESTS();
    const auto tests = chosenTests();
    if (tests.size() == 1) return runAlone(tests.front());  // without a fork, a debugger can follow the test
    GTEST_FLAG_SET(brief, true);
    std::vector<std::string> failed;
    for (const auto& test : tests) {
        std::cout.flush();
        const pid_t child = fork();
        if (child == 0) std::exit(runAlone(test));
        int status = 0;
        if (child < 0 || waitpid(child, &status, 0) < 0 || status != 0) failed.push_back(test);
    }
    std::cout << "\n" << tests.size() - failed.size() << " of " << tests.size() << " tests passed\n";
    for (const auto& test : failed) std::cout << "FAILED " << test << "\n";
    return failed.empty() ? 0 : 1;
}
