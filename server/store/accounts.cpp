/*
 * Keeps logins in the tables accounts and replies through the Database it is given, and holds no
 * state of its own. A password goes through a slow salted hash, a login token through a fast
 * unsalted one, because a token must be found by its digest. A login replaces the token's digest
 * first and then drops the replies stored for the account.
 */
#include "server/store/accounts.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>
#include <openssl/sha.h>

#include "runtime/core/codec.h"

namespace {
unsigned char* bytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

std::string randomToken() {
  std::string bytes(18, 0);
  if (RAND_bytes(bytesOf(bytes), int(bytes.size())) != 1) throw std::runtime_error("The system has no randomness");
  return base64(bytes);
}

// Takes the salt by value because bytesOf() needs a string it may write to. 33 bytes give 44
// base64 characters without padding. The 0 selects OpenSSL's default memory limit of 32 MiB; these
// parameters need about 16 MiB, so doubling COST would make the call fail.
std::string slowHash(const std::string& secret, std::string salt) {
  constexpr uint64_t COST = 1 << 14, BLOCK = 8;  // scrypt parameters for interactive logins
  std::string hash(33, 0);
  if (EVP_PBE_scrypt(secret.data(), secret.size(), bytesOf(salt), salt.size(), COST, BLOCK, 1, 0, bytesOf(hash),
                     hash.size()) != 1)
    throw std::runtime_error("Hashing failed");
  return base64(hash);
}

std::string tokenDigest(std::string token) {
  std::string digest(SHA256_DIGEST_LENGTH, 0);
  SHA256(bytesOf(token), token.size(), bytesOf(digest));
  return base64(digest);
}
}  // namespace

int Accounts::named(const std::string& name) const {
  return database_.one("SELECT id FROM accounts WHERE name = ?", {name}).whole();
}

// The salt's base64 text itself is hashed, so secretMatches() can pass the column on unchanged.
// Without a secret the stored hash is empty, which no 44-character result equals.
int Accounts::add(const std::string& name, const std::optional<std::string>& secret) {
  auto salt = randomToken();
  return database_
      .one("INSERT INTO accounts(name, salt, hash) VALUES(?, ?, ?) RETURNING id",
           {name, salt, secret ? slowHash(*secret, salt) : ""})
      .whole();
}

// Stays false if the account has no row. The sizes are compared first because CRYPTO_memcmp reads
// the given length from both sides; its duration doesn't depend on where they differ.
bool Accounts::secretMatches(int account, const std::string& secret) const {
  bool same = false;
  database_.each("SELECT salt, hash FROM accounts WHERE id = ?", {account}, [&](const Value::List& row) {
    auto given = slowHash(secret, row[0].text()), stored = row[1].text();
    same = given.size() == stored.size() && CRYPTO_memcmp(given.data(), stored.data(), given.size()) == 0;
  });
  return same;
}

std::string Accounts::logIn(int account) {
  auto token = randomToken();
  database_.run("UPDATE accounts SET token = ? WHERE id = ?", {tokenDigest(token), account});
  database_.run("DELETE FROM replies WHERE account = ?", {account});
  return token;
}

int Accounts::ofToken(const std::string& token) const {
  return database_.one("SELECT id FROM accounts WHERE token = ?", {tokenDigest(token)}).whole();
}

int Accounts::keeperOf(int account) const {
  return database_.one("SELECT id FROM keepers WHERE account = ?", {account}).whole();
}

std::optional<std::string> Accounts::storedReply(int account, const std::string& request) const {
  auto reply = database_.one("SELECT reply FROM replies WHERE account = ? AND request = ?", {account, request});
  return reply.none() ? std::nullopt : std::optional(reply.text());
}

// A plain INSERT: storing a second reply for the same account and request breaks the primary key
// and throws.
void Accounts::storeReply(int account, const std::string& request, const std::string& reply) {
  database_.run("INSERT INTO replies VALUES(?, ?, ?)", {account, request, reply});
}
